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

    protected override bool CompletesValues => true;

    public HintInfo? GetHintSettings(PlayerItem hint) => Hints.Find(info => info.PlayerItemType == hint);

    protected override void ApplyNewConfigData(HintsSettings config)
    {
        List<HintInfo> missing = [.. HintTypes.Where(type => config.GetHintSettings(type) is null)
            .Select(type => GetHintSettings(type) ?? new HintInfo { PlayerItemType = type })];
        if (missing.Count > 0)
        {
            Host.Current.Log.Write($"No new hint settings for {string.Join(", ", missing.Select(static hint => hint.PlayerItemType))}.", LogKind.Warning);
        }
        TakeFields(config);
        Hints.AddRange(missing);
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

/// <summary>One kind of hint.</summary>
public sealed class HintInfo
{
    [Required] public bool Enabled;

    [Required] public PlayerItem PlayerItemType;

    /// <summary>How many a new player has.</summary>
    [Required] public int InitHintCount;

    /// <summary>The number of the first level that offers it.</summary>
    [Required] public int HintUnlockLevel;

    /// <summary>In coins.</summary>
    [Required] public int HintPrice;

    /// <summary>How many cells one use opens.</summary>
    public int HintsCountUsedAtTime;
}

/// <summary>When a player who is stuck is offered a hint.</summary>
public sealed class DeadlockHelpInfo
{
    [Required] public bool Enabled;

    /// <summary>How long the player must have been idle.</summary>
    [Required] public TimeSpan TimeToHelpSec;

    /// <summary>Alternatively, after this many wrong words.</summary>
    [Required] public int MistakesToHelp;

    [Required] public List<DeadlockHelpHintRestrictionInfo> HintsRestrictions = [];

    /// <summary>A later record for the same hint counts.</summary>
    public Dictionary<PlayerItem, DeadlockHelpHintRestrictionInfo> GetHintsRestrictionsDictionary()
    {
        Dictionary<PlayerItem, DeadlockHelpHintRestrictionInfo> restrictions = [];
        foreach (DeadlockHelpHintRestrictionInfo restriction in HintsRestrictions)
        {
            if (restriction.Hint != PlayerItem.None)
            {
                restrictions[restriction.Hint] = restriction;
            }
        }
        return restrictions;
    }
}

public sealed class DeadlockHelpHintRestrictionInfo
{
    [Required] public PlayerItem Hint;

    /// <summary>The hint is offered while at least this many words are missing.</summary>
    [Required] public int UnguessedWords;
}
