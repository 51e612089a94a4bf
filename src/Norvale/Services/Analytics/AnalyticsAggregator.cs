/*
 * Spreads one analytics call over a list of providers and is itself a provider, so callers need
 * not know how many there are. The public methods wrap their arguments in a delegate and pass it
 * to Each, which runs it for one provider after another in the order of the list. Guard.Run
 * surrounds each single call, so a failure ends the work of that provider for that call and the
 * loop goes on.
 */
using Kiln;
using Platform.Store;

namespace Norvale.Services.Analytics;

/// <summary>Hands every call to all providers, one after another. One that fails disturbs neither the others nor the game.</summary>
public sealed class AnalyticsAggregator(IReadOnlyList<IAnalyticsProvider> analyticsProviders) : IAnalyticsProvider
{
    /// <summary>Takes the events that are for the maker's own collector alone.</summary>
    public IBiProvider? BiProvider => analyticsProviders.OfType<IBiProvider>().FirstOrDefault();

    /// <summary>
    /// A provider whose start fails stays in the list and still receives the later calls.
    /// </summary>
    public void Initialize() => Each(static provider => provider.Initialize());

    public void TrackEvent(string eventName) => Each(provider => provider.TrackEvent(eventName));

    /// <summary>
    /// The overloads keep the type of the value: an int reaches the provider's int overload and is
    /// not turned into text or a float on the way.
    /// </summary>
    public void TrackEvent(string eventName, string parameterName, int parameterValue) =>
        Each(provider => provider.TrackEvent(eventName, parameterName, parameterValue));

    public void TrackEvent(string eventName, string parameterName, float parameterValue) =>
        Each(provider => provider.TrackEvent(eventName, parameterName, parameterValue));

    public void TrackEvent(string eventName, string parameterName, string parameterValue) =>
        Each(provider => provider.TrackEvent(eventName, parameterName, parameterValue));

    /// <summary>
    /// All providers receive the same dictionary, not copies, so one that changed it would change
    /// what the next one sees. The arguments travel in a tuple, which lets the delegate be static
    /// and spares a closure.
    /// </summary>
    public void TrackEvent(string eventName, Dictionary<string, object?> parameterValues) =>
        Each(static (provider, one) => provider.TrackEvent(one.eventName, one.parameterValues), (eventName, parameterValues));

    public void TrackValueEvent(string eventName, double value) => Each(provider => provider.TrackValueEvent(eventName, value));

    public void TrackCurrencyValueEvent(string eventName, double value, string currency) =>
        Each(provider => provider.TrackCurrencyValueEvent(eventName, value, currency));

    public void TrackProperty(string propertyName, string propertyValue) =>
        Each(provider => provider.TrackProperty(propertyName, propertyValue));

    /// <summary>
    /// Passes a tuple to a static delegate, as the dictionary overload of TrackEvent does, so a
    /// call creates no closure.
    /// </summary>
    public void TrackProperty(string propertyName, int propertyValue) =>
        Each(static (provider, one) => provider.TrackProperty(one.propertyName, one.propertyValue), (propertyName, propertyValue));

    public void TrackProperty(string propertyName, float propertyValue) =>
        Each(provider => provider.TrackProperty(propertyName, propertyValue));

    public void TrackProperty(string propertyName, double propertyValue) =>
        Each(provider => provider.TrackProperty(propertyName, propertyValue));

    public void TrackProperty(string propertyName, bool propertyValue) =>
        Each(provider => provider.TrackProperty(propertyName, propertyValue));

    public void TrackPropertyCounter(string propertyName, int propertyValue) =>
        Each(provider => provider.TrackPropertyCounter(propertyName, propertyValue));

    public void TrackProgressionStart(string locale, int levelId) => Each(provider => provider.TrackProgressionStart(locale, levelId));

    public void TrackProgressionComplete(string locale, int levelId) =>
        Each(provider => provider.TrackProgressionComplete(locale, levelId));

    public void TrackIAP(StorePurchase purchase) => Each(provider => provider.TrackIAP(purchase));

    /// <summary>
    /// Fits a delegate with one parameter to the general loop by handing the delegate itself over
    /// as the argument. The callers' own lambdas still capture their values.
    /// </summary>
    private void Each(Action<IAnalyticsProvider> call) => Each(static (provider, call) => call(provider), call);

    /// <summary>For what comes with every word: nothing has to be kept for the call.</summary>
    private void Each<T>(Action<IAnalyticsProvider, T> call, T arguments)
    {
        // Goes by index, which needs no enumerator from the interface. An empty list means that
        // nothing happens.
        for (int i = 0; i < analyticsProviders.Count; i++)
        {
            // The tuple carries all that the static delegate needs. The guard has to be inside the
            // loop: around it, the first failure would cut off the remaining providers.
            Guard.Run((call, provider: analyticsProviders[i], arguments), static one => one.call(one.provider, one.arguments));
        }
    }
}
