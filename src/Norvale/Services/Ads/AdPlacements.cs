using Ads;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;

namespace Norvale.Services.Ads;

/// <summary>The game's ad placements, and how often ads may interrupt it.</summary>
public sealed class AdPlacements : AdContainer
{
    private static readonly HostLocal<Pacing> State = new(static () => new Pacing());

    public AdPlacements()
    {
        AddPlacement(new BannerGameScreen());
        AddPlacement(new RewardedBonusWords());
        AddPlacement(new RewardedGameScreen());
        AddPlacement(new InterstitialStartLevel());
        AddPlacement(new InterstitialCompleteLevel());
        AddPlacement(new RewardedShop());
        AddPlacement(new RewardedWheelFortune());
        AddPlacement(new RewardedHintInCell());
        AddPlacement(new RewardedDialogExitStore());
        AddPlacement(new RewardedButtonFinalScreen());
        AddPlacement(new RewardedIncreaserFinalScreen());
        SessionStartTime = DataServices.Local.GetDateTime(AnalyticsController.FirstOpenDateParameter, Host.Current.Clock.UtcNow);
    }

    /// <summary>When the game was first opened, in UTC. All other times here are the device's local ones.</summary>
    public static DateTime SessionStartTime
    {
        get => State.Value.SessionStartTime;
        set => State.Value.SessionStartTime = value;
    }

    public static DateTime LastInterstitialShowTime
    {
        get => State.Value.LastInterstitialShowTime;
        set => State.Value.LastInterstitialShowTime = value;
    }

    public static DateTime LastRewardedShowTime
    {
        get => State.Value.LastRewardedShowTime;
        set => State.Value.LastRewardedShowTime = value;
    }

    public static DateTime LastAppOpenTime
    {
        get => State.Value.LastAppOpenTime;
        set => State.Value.LastAppOpenTime = value;
    }

    /// <summary>When an interstitial was last due, whether it could be shown or not.</summary>
    public static DateTime LastTryInterstitialShowTime
    {
        get => State.Value.LastTryInterstitialShowTime;
        set => State.Value.LastTryInterstitialShowTime = value;
    }

    public static DateTime PauseTime
    {
        get => State.Value.PauseTime;
        set => State.Value.PauseTime = value;
    }

    /// <summary>Whether an interstitial was due at the last request, with or without a network and an ad.</summary>
    public static bool LastTryStatus => State.Value.LastTryStatus;

    private static AdvertisingSettings Settings => GameSettings.Instance.AdvertisingSettings;

    /// <param name="placement">The name of the placement.</param>
    public static bool InterstitialCanShow(string placement)
    {
        DateTime now = Host.Current.Clock.LocalNow;
        return !PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds
            && Settings.IsInterstitialPlacementAvailable(placement)
            && IsFirstSessionLongEnough(Settings.FirstSessionInterstitialDelay)
            && AnalyticsDataProvider.user_chapter_level >= Settings.InterstitialUnlockLevelId
            && now - LastInterstitialShowTime >= Settings.InterstitialDelay
            && now - LastRewardedShowTime >= Settings.InterstitialDelayAfterRewarded;
    }

    /// <summary>Every later session counts as long enough.</summary>
    public static bool IsFirstSessionLongEnough(TimeSpan delay) =>
        PlayerInventory.Instance.LocalPlayerData.Settings.SessionNumber != 1 || Host.Current.Clock.UtcNow - SessionStartTime >= delay;

    /// <param name="placement">The name of the placement.</param>
    public static void UpdateLastTryStatusWithoutInternet(string placement)
    {
        DateTime now = Host.Current.Clock.LocalNow;
        State.Value.LastTryStatus = InterstitialCanShow(placement) && now - LastTryInterstitialShowTime >= Settings.InterstitialDelay;
        if (LastTryStatus)
        {
            LastTryInterstitialShowTime = now;
        }
    }

    /// <summary>A restart forgets all of it.</summary>
    private sealed class Pacing
    {
        public DateTime SessionStartTime;
        public DateTime LastInterstitialShowTime;
        public DateTime LastRewardedShowTime;
        public DateTime LastAppOpenTime;
        public DateTime LastTryInterstitialShowTime;
        public DateTime PauseTime;
        public bool LastTryStatus;
    }
}
