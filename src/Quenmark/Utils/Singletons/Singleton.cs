using System.Reflection;
using Kiln;

namespace QuenMark.Utils;

/// <summary>An object that exists once, made at the first use. Its constructor is not public, so nobody makes another.</summary>
public abstract class Singleton<T> : ISingleton where T : Singleton<T>
{
    private static readonly HostLocal<T?> Found = new();

    public static T Instance => Found.Value ?? Create();

    public static bool IsNull => Found.Value is null;

    public virtual void Deactivate()
    {
    }

    /// <summary>Called once. It cannot use <see cref="Instance"/> yet.</summary>
    public virtual void Initialize()
    {
    }

    /// <summary>The next use makes a new one.</summary>
    public virtual void Release() => Found.Value = null;

    private static T Create()
    {
        ConstructorInfo constructor = typeof(T).GetConstructor(BindingFlags.Instance | BindingFlags.NonPublic, [])
            ?? throw new MissingMethodException($"{typeof(T).Name} needs a constructor without parameters that is not public.");
        T created = (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, null, null);
        created.Initialize();
        SingletonCollector.AddSingleton(created);
        return Found.Value = created;
    }
}
