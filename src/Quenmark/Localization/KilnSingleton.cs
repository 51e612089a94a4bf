using Kiln;

namespace Extensions.Localization;

/// <summary>A scene object of which there is one. It outlives the scene that it was placed in.</summary>
public abstract class KilnSingleton<T> : Node
    where T : KilnSingleton<T>, new()
{
    private static readonly HostLocal<T?> One = new();

    /// <summary>The one that a scene brought, or a new one.</summary>
    public static T Instance
    {
        get
        {
            if (One.Value is { IsDestroyed: false } one)
            {
                return one;
            }
            if (Host.Current.Stage.FindAll<T>() is [T placed, ..])
            {
                return One.Value = placed;
            }
            T made = One.Value = new T { Name = $"[Singleton] {typeof(T).Name}" };
            Host.Current.Scenes.Kept.Add(made);
            return made;
        }
    }

    protected override void OnCreated()
    {
        if (Instance != this)
        {
            Destroy();
            return;
        }
        Host.Current.Scenes.Kept.Add(this);
        OnAwake();
    }

    /// <summary>Once, after the object has become the only one.</summary>
    public virtual void OnAwake()
    {
    }
}
