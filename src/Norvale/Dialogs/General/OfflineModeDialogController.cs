/*
 * Decides when an offline player is asked to connect, and shows the request. IsDialogAvailable
 * checks the settings, the network and the flag that turns ads off, then two occasions: a level
 * start and an interstitial. The settings also decide how the dialog can end: either it may be
 * closed offline, or its button works as a retry that shakes until there is a network.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.GamePlacements;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Localization;
using Norvale.Services.Network;

namespace Norvale.Dialogs;

/// <summary>Asks the player to go online, where the game is configured to want that.</summary>
public sealed class OfflineModeDialogController : CardDialogController
{
    private const float ShakeDistance = 0.1f * UnitsPerWorld, ShakeDuration = 0.2f;

    private static readonly HostLocal<DateTime> LastOpenAtInterstitial = new();
    private static readonly PlacementType[] PlacementsForLevelStart = [PlacementType.GameScreenLevelStart, PlacementType.GameScreenLevelReopen];

    private readonly PushButton _retryButton = Buttons.Wide("");
    private readonly PushButton _closeButton = Buttons.Close();
    private Vector2 _originalPosition;

    public OfflineModeDialogController()
    {
        _retryButton.Clicked += OnTryClose;
        Card = new DialogCard
        {
            Guide = "guide-sad",
            CloseButton = _closeButton,
            Children = { new Label(Texts.Body).Saying(LocalizationKeys.DialogOfflineModeMessageKey), _retryButton },
        };
        Card.Title.Saying(LocalizationKeys.DialogOfflineModeTitleKey);
    }

    private static OfflineModeSettings Settings => GameSettings.Instance.OfflineModeSettings;

    /// <summary>It asks for a network, also where the game's services could do without one.</summary>
    private static bool IsOnline => NetworkSystem.InternetState != Reachability.None;

    /// <summary>
    /// Asking can have an effect: IsDueAtInterstitial starts its cooldown when it answers true. The
    /// level-start test comes first, so a match there leaves the cooldown alone. The placement
    /// matters only to that first test.
    /// </summary>
    public static bool IsDialogAvailable(PlacementType placementType)
    {
        if (!Settings.Enabled || IsOnline || PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds)
        {
            return false;
        }
        int level = GameLevelData.Current.ChaptersUnlockedLevelId;
        bool isDueAtLevelStart = Settings.CheckAtLevelStart && level >= Settings.CheckAtLevelStartUnlockLevel;
        return isDueAtLevelStart && PlacementsForLevelStart.Contains(placementType) || IsDueAtInterstitial();
    }

    public override object GetKey() => DialogType.OfflineMode;

    public override bool IsCancelable() => false;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        // The place that Shake swings around and returns to.
        _originalPosition = _retryButton.Position;
        base.ShowDialog(onShowComplete);
        _closeButton.Active = Settings.ClosingDialogWithoutInternet;
        _retryButton.Caption!.Text = Localization.Instance.Controller.Get(
            Settings.ClosingDialogWithoutInternet ? LocalizationKeys.DialogOfflineModeCloseKey : LocalizationKeys.DialogOfflineModeRetryKey);
    }

    /// <summary>
    /// Where closing offline is allowed, a press closes whatever the network; elsewhere each press
    /// tests the network again.
    /// </summary>
    public void OnTryClose()
    {
        if (Settings.ClosingDialogWithoutInternet || IsOnline)
        {
            CloseDialog();
        }
        else
        {
            Shake();
        }
    }

    /// <summary>True at most once per cooldown.</summary>
    private static bool IsDueAtInterstitial()
    {
        DateTime now = Host.Current.Clock.UtcNow;
        // At the very end of the cooldown it is due again. With 10 minutes and a true at 12:00,
        // 12:05 gives false and 12:10 true, if the other two conditions hold.
        if (!Settings.CheckAtInterstitial || !AdPlacements.LastTryStatus || now - LastOpenAtInterstitial.Value < Settings.CheckAtInterstitialCooldown)
        {
            return false;
        }
        LastOpenAtInterstitial.Value = now;
        return true;
    }

    private void Shake()
    {
        // A press during a shake starts over from the original place, or the button would drift.
        _retryButton.KillTweens();
        _retryButton.Position = _originalPosition;
        (float sin, float cos) = MathF.SinCos(Host.Current.Random.NextSingle() * MathF.Tau);
        Vector2 way = ShakeDistance * new Vector2(cos, sin);
        // Out for 0.05 seconds, through the middle to the other side for 0.1, back for 0.05. The
        // middle stretch is twice as far and takes twice as long; together they last 0.2 seconds.
        new Sequence()
            .Then(_retryButton.MoveTo(_originalPosition + way, ShakeDuration / 4))
            .Then(_retryButton.MoveTo(_originalPosition - way, ShakeDuration / 2))
            .Then(_retryButton.MoveTo(_originalPosition, ShakeDuration / 4))
            .WhenEnded(() => _retryButton.Position = _originalPosition);
    }
}
