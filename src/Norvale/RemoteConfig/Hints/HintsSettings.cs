using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Norvale.Data;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_hints_settings", LocalePath = "GamePlay")]
public sealed class HintsSettings : BaseRemoteConfigSettingsGeneric<HintsSettings>
{
    public static readonly IReadOnlyList<PlayerItem> HintTypes = [PlayerItem.Finger, PlayerItem.Lamp, PlayerItem.Parachute, PlayerItem.Plane];

    private static readonly JsonMergeSettings MergeSettings =
        new() { MergeArrayHandling = MergeArrayHandling.Replace, PropertyNameComparison = StringComparison.OrdinalIgnoreCase };

    /// <summary>One record for each kind.</summary>
    [Required] public List<HintInfo> Hints = [];

    [Required] public DeadlockHelpInfo DeadlockHelp = new();

    [JsonIgnore]
    public bool IsAnyHintDisabled { get; private set; }

    public HintInfo? GetHintSettings(PlayerItem hint) => Hints.Find(info => info.PlayerItemType == hint);

    /// <summary>Whoever changes a price need not repeat that the hint is on.</summary>
    protected override string CompleteValue(string value)
    {
        GetRemoteConfigSetting(out RemoteConfigSetting? setting);
        try
        {
            JObject changes = JObject.Parse(value), whole = JObject.Parse(SettingTexts.Find(setting!, "").First().Text);
            if (changes.GetValue(nameof(Hints), StringComparison.OrdinalIgnoreCase) is JArray entries && whole[nameof(Hints)] is JArray hints)
            {
                MoveEntries(entries, hints);
                entries.Replace(hints);
            }
            whole.Merge(changes, MergeSettings);
            return whole.ToString();
        }
        catch (JsonException)
        {
            return value; // who reads it says what is wrong with it
        }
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

    /// <summary>Each entry changes the hint of its kind.</summary>
    private static void MoveEntries(JArray entries, JArray hints)
    {
        foreach (JToken entry in entries)
        {
            if (entry is JObject changes && hints.OfType<JObject>().FirstOrDefault(hint => KindOf(hint) == KindOf(changes)) is { } hint)
            {
                hint.Merge(changes, MergeSettings);
            }
            else
            {
                hints.Add(entry);
            }
        }

        static string? KindOf(JObject hint) => hint.GetValue(nameof(HintInfo.PlayerItemType), StringComparison.OrdinalIgnoreCase)?.ToString().ToLowerInvariant();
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
    [Required, Price] public int HintPrice;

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
