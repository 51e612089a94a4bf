namespace Norvale.Services.Analytics;

/// <summary>The provider that speaks to the maker's own collector.</summary>
public interface IBiProvider
{
    /// <summary>An event that no other service gets.</summary>
    void SendCustomEvent(string eventName, Dictionary<string, object?> eventData);
}
