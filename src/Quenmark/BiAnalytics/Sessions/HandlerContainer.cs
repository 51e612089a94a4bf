using Kiln;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Sessions;

/// <summary>The client's own events, in the order in which they are sent.</summary>
internal sealed class HandlerContainer(BiInternalEvents internalEvents, BiSettings settings, IDataContainer dataContainer)
{
    private readonly IHandler[] _handlers =
    [
        new FirstLaunchHandler(dataContainer, internalEvents),
        new EndSessionHandler(dataContainer, settings, internalEvents),
        new NewSessionHandler(dataContainer, internalEvents, settings),
    ];

    public void FireEvents(bool hasFocus)
    {
        if (hasFocus)
        {
            Array.ForEach(_handlers, static handler => handler.Fire());
        }
    }

    /// <summary>Comes after everything that finds out on return whether the session was over.</summary>
    public void SubscribeFocus() => Host.Current.FocusChanged += FireEvents;
}
