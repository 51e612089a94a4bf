using Quenmark.Timer.View.Components.Serializable;
using Quenmark.Timer.View.Utils;

namespace Norvale.Services.Time;

/// <summary>How the game writes the time that is left.</summary>
public static class TimerFormats
{
    /// <summary>"03:41:20"</summary>
    public static readonly IReadOnlyList<TimeUnitFormat> Clock =
    [
        new(TimeUnitType.Hours, "{0:00}:", IsShowIfZero: true),
        new(TimeUnitType.Minutes, "{0:00}:", IsShowIfZero: true),
        new(TimeUnitType.Seconds, "{0:00}", IsShowIfZero: true),
    ];
}
