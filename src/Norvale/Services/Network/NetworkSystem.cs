using Kiln;
using QuenMark.Utils;

namespace Norvale.Services.Network;

/// <summary>Tells whether there is a network, and when that changes. It does not know whether a server would answer.</summary>
public sealed class NetworkSystem : BaseSystem<NetworkSystem>
{
    private const float PollPeriod = 0.3f;

    private Reachability _currentState;

    /// <summary>Also when one kind of network replaces another. Ask <see cref="IsInternetAvailable"/> then.</summary>
    public event Action? NetworkReachabilityChanged;

    public static Reachability InternetState => Host.Current.Device.Reachability;

    /// <summary>Whether the services of the game can answer. For pages on the web, ask the state itself.</summary>
    public static bool IsInternetAvailable => Host.Current.Device.HasServices;

    public override async Task Setup()
    {
        _currentState = InternetState;
        KilnObjectHelper.CreateObject<NetworkListener>(dontDestroyOnLoad: true).Run(Poll());
        await Wait.Frame();
        await base.Setup();
    }

    private IEnumerable<Task?> Poll()
    {
        while (true)
        {
            yield return Wait.Seconds(PollPeriod);
            if (_currentState != InternetState)
            {
                _currentState = InternetState;
                Guard.Raise(NetworkReachabilityChanged);
            }
        }
    }
}
