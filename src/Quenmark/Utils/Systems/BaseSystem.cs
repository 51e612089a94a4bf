using Kiln;

namespace QuenMark.Utils;

/// <summary>A service that is a plain object.</summary>
/// <typeparam name="T">What others reach: mostly the service itself, else what it sets <see cref="Instance"/> to.</typeparam>
public abstract class BaseSystem<T> : ISystem where T : class
{
    private static readonly HostLocal<T?> Published = new();

    /// <summary>Null until the service is set up; ask <see cref="IsNull"/> where that may be so.</summary>
    public static T Instance
    {
        get => Published.Value!;
        protected set => Published.Value = value;
    }

    public static bool IsNull => Published.Value is null;

    public virtual Task Setup()
    {
        Instance = (T)(object)this;
        return Task.CompletedTask;
    }
}
