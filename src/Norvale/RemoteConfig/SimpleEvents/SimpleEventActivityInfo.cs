using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>When an event can begin.</summary>
public sealed class SimpleEventActivityInfo
{
    [Required] public string EventId = "";

    /// <summary>From the start of the day.</summary>
    [Required] public TimeSpan StartTime;

    [Required] public TimeSpan Duration;

    public bool SameAs(SimpleEventActivityInfo? other) =>
        other is not null && EventId == other.EventId && StartTime == other.StartTime && Duration == other.Duration;
}
