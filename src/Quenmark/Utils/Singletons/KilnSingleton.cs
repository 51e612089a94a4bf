using Kiln;

namespace QuenMark.Utils;

/// <summary>A node that exists once. The one that lies in a scene is used, else one is made; a second one destroys itself.</summary>
public abstract class KilnSingleton<T> : Node, ISingleton where T : KilnSingleton<T>, new()
{
    private static readonly HostLocal<T?> Found = new();

    public static T Instance => Found.Value is { IsDestroyed: false } instance ? instance : FindOrCreate();

    public static bool IsNull => Found.Value is not { IsDestroyed: false };

    /// <summary>Outlives its scene.</summary>
    public bool DontDestroyOnLoad { get; init; }

    public virtual void Deactivate() => Active = false;

    public virtual void Initialize()
    {
    }

    public virtual void Release()
    {
        Found.Value?.Destroy();
        Found.Value = null;
    }

    protected override void OnCreated()
    {
        if (Instance != this)
        {
            Destroy();
            return;
        }
        Initialize();
        if (DontDestroyOnLoad)
        {
            Host.Current.Scenes.Kept.Add(this);
        }
    }

    private static T FindOrCreate()
    {
        Host host = Host.Current;
        T? placed = host.Stage.Find<T>();
        T instance = placed ?? new T { Name = $"(singleton) {typeof(T).FullName}" };
        Found.Value = instance; // a new one asks for the instance while it comes alive
        SingletonCollector.AddSingleton(instance);
        if (placed is null)
        {
            (host.Scenes.Active ?? host.Scenes.Kept).Add(instance);
        }
        return instance;
    }
}
