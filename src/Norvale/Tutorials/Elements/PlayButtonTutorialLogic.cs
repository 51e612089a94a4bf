using Extensions.Localization;
using Norvale.RemoteConfig;

namespace Norvale.Tutorials;

/// <summary>Points at the play button for as long as the next level asks for it, whatever was clicked.</summary>
public sealed class PlayButtonTutorialLogic : TutorialSetting
{
    private const float PauseAfterLanguageChange = 0.3f;

    public override TutorialType TutorialType => TutorialType.PlayButton;

    public override bool IsActivity
    {
        get => GameSettings.Instance.TutorialSystemSettings.GetNextLevelSettings()?
            .Components.HasComponent<TutorialForPlayGameButtonSettingsComponent>() == true;
        set { }
    }

    protected override void OnCreated() => Localization.Instance.Controller.OnLanguageChange += OnLanguageChange;

    protected override void OnDestroyed() => Localization.Instance.Controller.OnLanguageChange -= OnLanguageChange;

    /// <summary>In another language, the player is at another level.</summary>
    private void OnLanguageChange()
    {
        if (IsActivity)
        {
            if (IsLive)
            {
                OnEnabled();
            }
        }
        else
        {
            TutorialsController.Instance.HideTutorialAndRemoveFromOrder(TutorialType, PauseAfterLanguageChange);
        }
    }
}
