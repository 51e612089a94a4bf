using Quenmark.BiAnalytics;

namespace Norvale.Services.Analytics;

/// <summary>The provider that speaks to the maker's own collector.</summary>
public interface IBiProvider
{
    /// <summary>The events that every game of the maker has. Null until the collector's client has started.</summary>
    BiEvents? BiEvents { get; }

    /// <summary>An event that no other service gets.</summary>
    void SendCustomEvent(string eventName, Dictionary<string, object?>? eventData);

    /// <summary>Shows or hides the button that tells what has not arrived at the collector. Call it when the developers' switch has changed.</summary>
    void UpdateTestValidatorButtonState();
}
