using Platform.Store;

namespace Norvale.Services.Analytics;

/// <summary>Takes what happens in the game to one outside service. Each service keeps what it has a use for, and ignores the rest.</summary>
/// <remarks>
/// The values of a map are texts, whole numbers, bools, lists of texts, or maps of the same kind. All providers get the same
/// map, so none may change it.
/// </remarks>
public interface IAnalyticsProvider
{
    /// <summary>Once, before everything else.</summary>
    void Initialize()
    {
    }

    void TrackEvent(string eventName)
    {
    }

    void TrackEvent(string eventName, string parameterName, int parameterValue)
    {
    }

    void TrackEvent(string eventName, string parameterName, float parameterValue)
    {
    }

    void TrackEvent(string eventName, string parameterName, string parameterValue)
    {
    }

    void TrackEvent(string eventName, Dictionary<string, object?> parameterValues)
    {
    }

    void TrackValueEvent(string eventName, double value)
    {
    }

    /// <param name="currency">Its ISO 4217 code.</param>
    void TrackCurrencyValueEvent(string eventName, double value, string currency)
    {
    }

    /// <summary>Something that is true of the player from now on.</summary>
    void TrackProperty(string propertyName, string propertyValue)
    {
    }

    void TrackProperty(string propertyName, int propertyValue)
    {
    }

    void TrackProperty(string propertyName, float propertyValue)
    {
    }

    void TrackProperty(string propertyName, double propertyValue)
    {
    }

    void TrackProperty(string propertyName, bool propertyValue)
    {
    }

    /// <summary>Adds to a number that the service keeps.</summary>
    void TrackPropertyCounter(string propertyName, int propertyValue)
    {
    }

    void TrackProgressionStart(string locale, int levelId)
    {
    }

    void TrackProgressionComplete(string locale, int levelId)
    {
    }

    void TrackIAP(StorePurchase purchase)
    {
    }
}
