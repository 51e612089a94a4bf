/*
 * Passes each step in the life of the main screen on to its one panel and adds music, ambient
 * sound and the placement for coming back to the game. Two subscriptions follow different pairs of
 * calls: the one for focus lasts from Open to Close, the one for applied saves from Show to Hide.
 * Each pair must stay balanced, or a handler would run twice or outlive its time.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.GamePlacements;
using Norvale.Services.Audio;
using Norvale.Services.Saves;

namespace Norvale.Screens;

/// <summary>The menu between the levels.</summary>
public sealed class MainScreenController : BaseScreenController
{
    private readonly BaseMainScreenPanelController _mainScreenPanelController = new MainMenuPanelController();

    public MainScreenController() => Add(_mainScreenPanelController);

    public override AppScreenType AppScreenType => AppScreenType.Main;

    public override void Open()
    {
        base.Open();
        Host.Current.FocusChanged += OnFocusChanged;
        _mainScreenPanelController.Open();
    }

    public override void Close()
    {
        base.Close();
        Host.Current.FocusChanged -= OnFocusChanged;
        _mainScreenPanelController.Close();
    }

    public override void BeforeShow()
    {
        _mainScreenPanelController.BeforeShow();
        base.BeforeShow();
    }

    public override void BeforeHide()
    {
        _mainScreenPanelController.BeforeHide();
        base.BeforeHide();
    }

    public override void Show(bool isPanelSelected, bool withFade)
    {
        // The panel is always shown without a fade, whatever the caller asked for.
        _mainScreenPanelController.Show(isPanelSelected, false);
        AudioController.Instance.PlayBackgroundMusic(AppScreenType.Main);
        // Called once by hand for the ambient sound at the start; the subscription on the next
        // line covers only saves applied later.
        OnCloudSaveApply();
        SaveManager.Instance.OnSaveApply += OnCloudSaveApply;
        base.Show(false, false);
    }

    public override void Hide()
    {
        _mainScreenPanelController.Hide();
        SaveManager.Instance.OnSaveApply -= OnCloudSaveApply;
    }

    /// <summary>So far there is only one panel.</summary>
    public void ShowScreen(MainScreenPanel panel, bool animated) => _mainScreenPanelController.Show(false, false);

    public override void OnBack(bool force)
    {
        // With a dialog open, nothing happens here, and force makes no difference.
        if (!DialogsManager.Instance.HasActiveDialog())
        {
            DialogsManager.Instance.ShowExitDialog();
        }
    }

    /// <summary>The next level may lie in another landscape, with its own sounds.</summary>
    private static void OnCloudSaveApply() => AudioController.Instance.PlayGameScreenAmbientMusic(0, uniqueId: false);

    private static void OnFocusChanged(bool hasFocus)
    {
        // The event also comes when focus is lost, and it may come while the router is not ready;
        // neither counts as a return.
        if (hasFocus && ScreensRouter.Instance.IsScreenReady)
        {
            Placements.Instance.Activate(PlacementType.BackToMainScreenFromBackground);
        }
    }
}
