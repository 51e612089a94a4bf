/*
 * Keeps single remote values, each under a key of its own, and turns the cheat panel switch into a
 * lasting mark in local storage. On an update, UpdateInternal first sets the mark, then passes it
 * and the keywords to analytics, and raises OnUpdate last, so listeners find the mark already set.
 */
using Kiln;
using Norvale.Data;
using Norvale.Services;
using Norvale.Services.Analytics;

namespace Norvale.RemoteConfig;

/// <summary>Single values for the whole system.</summary>
public sealed class SystemSettings : BaseRemoteConfigSettingsGeneric<SystemSettings>
{
    private bool? _wasCheatPanelEnabled;

    public event Action? OnUpdate;

    [RemoteConfigSetting("nv_cheat_panel_enabled")]
    public bool IsCheatPanelEnabled { get; set; }

    /// <summary>The groups of tests that this player belongs to.</summary>
    [RemoteConfigSetting("nv_keywords")]
    public string? Keywords { get; set; }

    /// <summary>Whether the panel was ever enabled here. Nothing takes that back.</summary>
    public bool WasCheatPanelEnabled
    {
        // Local storage is read once, on first use; the setter changes both copies, so they stay
        // in step.
        get => _wasCheatPanelEnabled ??= DataServices.Local.GetBool(LocalPrefsKeys.WasCheatPanelEnabled);
        set
        {
            _wasCheatPanelEnabled = value;
            DataServices.Local.SetBool(LocalPrefsKeys.WasCheatPanelEnabled, value);
        }
    }

    public bool IsTestDevice => WasCheatPanelEnabled;

    public bool IsCheatPanel => IsCheatPanelEnabled;

    protected override Task UpdateInternal()
    {
        // Writes only on the first change to enabled: with true stored and false received, the
        // mark stays.
        if (!WasCheatPanelEnabled && IsCheatPanelEnabled)
        {
            WasCheatPanelEnabled = true;
        }
        AnalyticsController.Instance.SetIsTestUserProperty(WasCheatPanelEnabled);
        AnalyticsController.Instance.TrackABSegmentKeywords(Keywords);
        Guard.Raise(OnUpdate);
        return Task.CompletedTask;
    }
}
