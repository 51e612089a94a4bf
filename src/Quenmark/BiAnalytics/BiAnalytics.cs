/*
 * Forwards each call to the client held in Imp, so that callers anywhere need no reference of
 * their own. Init and the setters return that client, so further calls can be chained on it.
 * Events and SendEvent depend on Init: before it the first is null and the second does nothing.
 */
using Kiln;
using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Records;

namespace Quenmark.BiAnalytics;

/// <summary>A client shared by the whole program.</summary>
public static class BiAnalytics
{
    /// <summary>
    /// The factory passes no settings, so the client loads the packaged ones itself.
    /// </summary>
    private static readonly HostLocal<IBiAnalytics> Imp = new(static () => new BiAnalyticsImp());

    public static BiEvents? Events => Imp.Value.Events;

    public static IBiAnalytics Init(IProperty[] userProperties, string appsflyerId) => Imp.Value.Init(userProperties, appsflyerId);

    public static IBiAnalytics SetConfig(string? config) => Imp.Value.SetConfig(config);

    public static IBiAnalytics SetAppmetricaId(string appmetricaId) => Imp.Value.SetAppmetricaId(appmetricaId);

    public static IBiAnalytics SetIsTest(bool isTest) => Imp.Value.SetIsTest(isTest);

    public static IBiAnalytics SetAbTestGroup(string? abTestGroup) => Imp.Value.SetAbTestGroup(abTestGroup);

    public static IBiAnalytics SetLogFunc(Action<LogTag, string>? log) => Imp.Value.SetLogFunc(log);

    public static IBiAnalytics SetExceptionFunc(Action<LogTag, Exception>? logException) => Imp.Value.SetExceptionFunc(logException);

    public static void SendEvent(string eventName, Dictionary<string, object?>? eventData) => Imp.Value.SendEvent(eventName, eventData);
}
