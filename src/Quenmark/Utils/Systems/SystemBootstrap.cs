using Kiln;

namespace QuenMark.Utils;

/// <summary>Sets up the services of its scene, one after another, and tells a loading bar how far it is.</summary>
public abstract class SystemBootstrap : Node
{
    private readonly List<(ISystem System, bool WithYield)> _queue = [];
    private int _started;

    /// <summary>A service failed to set up: nothing after it will be there, so the scene must offer a way out.</summary>
    public event Action<Exception>? SetupFailed;

    /// <summary>The services that lie in the scene already.</summary>
    public IReadOnlyList<ISystem> MonoSystems { get; init; } = [];

    /// <summary>The name of the service whose turn it is.</summary>
    public string? System { get; private set; }

    /// <summary>The share of services that have begun, so it is 1 while the last one is still at it.</summary>
    public float Progress => _queue.Count == 0 ? 0 : (float)_started / _queue.Count;

    /// <summary>Every service is ready.</summary>
    public bool IsComplete { get; private set; }

    public virtual async Task Initialize()
    {
        foreach ((ISystem system, bool withYield) in _queue)
        {
            _started++;
            System = system.GetType().Name;
            Host.Current.Hurry();
            if (withYield)
            {
                await Wait.Frame();
            }
            await system.Setup();
        }
    }

    protected override void OnStart() => Start().Forget();

    /// <summary>Adds the services in the order in which they are set up.</summary>
    protected abstract void Bind();

    /// <summary>Takes the service that lies in the scene, or makes one.</summary>
    /// <param name="withYield">Waits for the next frame before it begins, so that the loading bar moves.</param>
    protected void Add<T>(bool withYield) where T : class, ISystem =>
        Add(MonoSystems.OfType<T>().FirstOrDefault() ?? Make<T>(), withYield);

    protected void Add<T>(T instance, bool withYield) where T : ISystem => _queue.Add((instance, withYield));

    // A node outside the scene would never run, and nobody would notice why.
    private static T Make<T>() where T : class => typeof(T).IsSubclassOf(typeof(Node))
        ? throw new InvalidOperationException($"{typeof(T).Name} is a node. Place it in the scene and list it in {nameof(MonoSystems)}.")
        : Activator.CreateInstance<T>();

    private async Task Start()
    {
        try
        {
            Bind();
            await Initialize();
            IsComplete = true;
        }
        catch (Exception failure)
        {
            InvalidOperationException named = new($"{System ?? GetType().Name} could not be set up.", failure);
            SetupFailed?.Invoke(named);
            throw named;
        }
    }
}
