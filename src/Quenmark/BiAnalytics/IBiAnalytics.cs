using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Records;

namespace Quenmark.BiAnalytics;

/// <summary>Reports the game's events to the maker's own collector. Every setter gives the client itself.</summary>
public interface IBiAnalytics
{
    /// <summary>Null until <see cref="Init"/>.</summary>
    BiEvents? Events { get; }

    /// <summary>From here on events are taken; earlier ones are dropped.</summary>
    /// <param name="userProperties">Properties of the game to add to every event.</param>
    IBiAnalytics Init(IProperty[] userProperties, string appsflyerId);

    /// <param name="config">The fields of <see cref="Configuration.BiConfig"/> as JSON.</param>
    IBiAnalytics SetConfig(string? config);

    IBiAnalytics SetAppmetricaId(string appmetricaId);

    IBiAnalytics SetIsTest(bool isTest);

    /// <summary>An empty group keeps the last one.</summary>
    IBiAnalytics SetAbTestGroup(string? abTestGroup);

    /// <param name="log">May be called on any thread, and so may the next one.</param>
    IBiAnalytics SetLogFunc(Action<LogTag, string>? log);

    IBiAnalytics SetExceptionFunc(Action<LogTag, Exception>? logException);

    /// <summary>From any thread. The map is the client's from now on.</summary>
    void SendEvent(string eventName, Dictionary<string, object?>? eventData);

    /// <summary>For test devices: counts what was taken and what arrived.</summary>
    /// <returns>Describes the present state in words.</returns>
    Func<string> ActivateEventValidationFunc(bool isActive);
}
