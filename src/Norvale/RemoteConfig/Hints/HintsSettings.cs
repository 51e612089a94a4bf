using System.ComponentModel.DataAnnotations;
using Kiln;
using Newtonsoft.Json;
using Norvale.Data;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_hints_settings", LocalePath = "GamePlay")]
public sealed class HintsSettings : BaseRemoteConfigSettingsGeneric<HintsSettings>
{
    public static readonly IReadOnlyList<PlayerItem> HintTypes = [PlayerItem.Finger, PlayerItem.Lamp, PlayerItem.Parachute, PlayerItem.Plane];

    /// <summary>One record for each kind.</summary>
    [Required] public List<HintInfo> Hints = [];

    [Required] public DeadlockHelpInfo DeadlockHelp = new();

    [JsonIgnore]
    public bool IsAnyHintDisabled { get; private set; }

    public HintInfo? GetHintSettings(PlayerItem hint) => Hints.Find(info => info.PlayerItemType == hint);

    protected override void ApplyNewConfigData(HintsSettings config)
    {
        List<HintInfo> missing = [.. HintTypes.Where(type => config.GetHintSettings(type) is null)
            .Select(type => GetHintSettings(type) ?? new HintInfo { PlayerItemType = type })];
        if (missing.Count > 0)
        {
            Host.Current.Log.Write($"No new hint settings for {string.Join(", ", missing.Select(static hint => hint.PlayerItemType))}.", LogKind.Warning);
        }
        Hints = [.. config.Hints, .. missing];
        DeadlockHelp = config.DeadlockHelp;
    }

    protected override bool IsConfigValidInternal(HintsSettings config, List<string> errors)
    {
        foreach (PlayerItem type in HintTypes)
        {
            if (config.GetHintSettings(type) is null)
            {
                errors.Add($"No one in {nameof(Hints)} doesn't have information for hint {type}");
                return false;
            }
        }
        return true;
    }

    protected override Task UpdateInternal()
    {
        IsAnyHintDisabled = Hints.Exists(static hint => !hint.Enabled);
        return Task.CompletedTask;
    }
}
