using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>An event for the moment when several things have become true.</summary>
public sealed class CombinedEventInfo
{
    [Required, MinLength(1)] public string EventName = "";

    [Required, MinLength(1)] public SettingsComponentMapGeneric<IAnalyticsCombinedEventConditionComponent> Conditions = [];
}
