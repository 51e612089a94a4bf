using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Quenmark.DataServices;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Data;

/// <summary>The hints that the player holds, counted for each kind.</summary>
public sealed class HintsData(IDataService dataService) : BaseDataStorage(dataService)
{
    /// <summary>Raised after every writing, also of the same number. Hint buttons show theirs again.</summary>
    public event Action? HintsCountChanged;

    /// <summary>Negative while nothing was ever stored.</summary>
    public static int RawHintCount(PlayerItem hint) => DataServices.Local.GetInt(Key(hint), -1);

    /// <summary>How many the player can use: none of a kind that is switched off.</summary>
    public int HintCount(PlayerItem hint) => Settings(hint) is { Enabled: true } ? HeldHintCount(hint) : 0;

    /// <summary>The same, but a kind that is switched off keeps its number: it may come back.</summary>
    public int HeldHintCount(PlayerItem hint)
    {
        int count = RawHintCount(hint);
        return count >= 0 ? count : Settings(hint)?.InitHintCount ?? 0;
    }

    public void SetHintCount(PlayerItem hint, int count)
    {
        bool isFirst = !IsHintCountValueInitialized(hint);
        int before = HintCount(hint), stored = Math.Max(0, count);
        dataService.SetInt(Key(hint), stored);
        if (isFirst)
        {
            BiExtensions.TrySendBiCurrencyIncomeEvent(hint, before, "core", "tutorial_hints");
        }
        (string spentAttribute, string countAttribute) = Attributes(hint);
        if (before > stored)
        {
            Segment.Instance.Get<IntegerDateAttributeArray>(spentAttribute).Apply(before - stored);
        }
        Segment.Instance.Get<IntegerAttribute>(countAttribute).SetValue(stored);
        AnalyticsController.Instance.SetHintCount(hint, stored);
        HintsCountChanged?.Invoke();
    }

    /// <summary>Players who have ever had some keep them, at any level.</summary>
    public bool IsHintUnlocked(PlayerItem hint)
    {
        if (Settings(hint) is not { Enabled: true } settings)
        {
            return false;
        }
        int unlockLevelId = settings.HintUnlockLevel - 1;
        return IsHintCountValueInitialized(hint)
            || (unlockLevelId >= 0 && GameLevelData.Current.ChaptersUnlockedLevelId >= unlockLevelId);
    }

    public bool IsHintCountValueInitialized(PlayerItem hint) => RawHintCount(hint) >= 0;

    /// <summary>Gives the player the first ones.</summary>
    public void InitHintCountValue(PlayerItem hint)
    {
        int count = Settings(hint)?.InitHintCount ?? 0;
        SetHintCount(hint, count);
        AnalyticsController.Instance.TrackHintsIncomeEvent("init_hint_count", hint, count);
    }

    public int HintCountForBiAnalytics(PlayerItem hint) => IsHintCountValueInitialized(hint) ? HintCount(hint) : 0;

    private static string Key(PlayerItem hint) => $"_HintCount_{hint}";

    private static HintInfo? Settings(PlayerItem hint) => GameSettings.Instance.HintsSettings.GetHintSettings(hint);

    private static (string Spent, string Count) Attributes(PlayerItem hint) => hint switch
    {
        PlayerItem.Lamp => (AttributeNames.HintsLamps, AttributeNames.HintsLampsCurrentCount),
        PlayerItem.Finger => (AttributeNames.HintsFingers, AttributeNames.HintsFingersCurrentCount),
        PlayerItem.Parachute => (AttributeNames.HintsParachutes, AttributeNames.HintsParachutesCurrentCount),
        PlayerItem.Plane => (AttributeNames.HintsPlanes, AttributeNames.HintsPlanesCurrentCount),
        _ => throw new ArgumentOutOfRangeException(nameof(hint), hint, "This is no hint."),
    };
}
