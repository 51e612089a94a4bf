/*
 * Reports tutorials to analytics under names of their own. Each concrete class hands the base a
 * name and overrides TutorialType: the type decides which tutorial is asked for and stored as
 * seen, while the name serves the reports. The hooks for showing and hiding send a global step if
 * the matching flag allows it, then a BI event in any case.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;

namespace Norvale.Tutorials;

/// <summary>A tutorial that tells analytics when it comes and goes.</summary>
/// <param name="name">Its name there.</param>
public abstract class TrackedTutorialSetting(string name) : TutorialSetting
{
    protected virtual bool TracksStepOnShow => true;

    protected virtual bool TracksStepOnHide => true;

    public override void OnShow()
    {
        // The base marks the tutorial as shown, spends it if it shows only once, and starts the
        // autoclose timer. Without this call none of that happens.
        base.OnShow();
        if (TracksStepOnShow)
        {
            AnalyticsController.Instance.TrackGlobalTutorialStep($"{name}_show");
        }
        TrackTutorialBi("show", name);
    }

    public override void HideCallback()
    {
        if (TracksStepOnHide)
        {
            // With the name hint_lamp_tutor this sends hint_lamp_tutor_complete.
            AnalyticsController.Instance.TrackGlobalTutorialStep($"{name}_complete");
        }
        TrackTutorialBi("close", name);
    }
}

/// <summary>Explains the suitcase after the first bonus word.</summary>
public sealed class BonusWordsButtonTutorialLogic() : TrackedTutorialSetting("bonus_words_tutor")
{
    public override TutorialType TutorialType => TutorialType.BonusWordsButton;
}

public sealed class LampHintButtonTutorialLogic() : TrackedTutorialSetting("hint_lamp_tutor")
{
    public override TutorialType TutorialType => TutorialType.LampHintButton;
}

public sealed class FingerHintButtonTutorialLogic() : TrackedTutorialSetting("hint_finger_tutor")
{
    public override TutorialType TutorialType => TutorialType.FingerHintButton;
}

/// <summary>Also says how many letters a plane opens.</summary>
public sealed class PlaneHintButtonTutorialLogic() : TrackedTutorialSetting("hint_plane_tutor")
{
    public override TutorialType TutorialType => TutorialType.PlaneHintButton;

    /// <summary>
    /// The count is the one argument of the text. Without settings for the plane it falls back to
    /// 1.
    /// </summary>
    public override object[]? AdditionalWordsForMessage() =>
        [GameSettings.Instance.HintsSettings.GetHintSettings(PlayerItem.Plane)?.HintsCountUsedAtTime ?? 1];
}

public sealed class GameScreenRewardedButtonTutorialLogic() : TrackedTutorialSetting("rewarded_tutor_pointer")
{
    public override TutorialType TutorialType => TutorialType.GameScreenRewardedButton;

    /// <summary>
    /// The step rewarded_tutor_pointer_show has no _complete to match; the BI close event still
    /// goes out.
    /// </summary>
    protected override bool TracksStepOnHide => false;
}

public sealed class WheelOfFortuneFreeSpinButtonTutorialLogic() : TrackedTutorialSetting("wheel_fortune_free_spin_finger_tutor")
{
    public override TutorialType TutorialType => TutorialType.WheelOfFortuneFreeSpinButton;

    /// <summary>
    /// With both flags off, showing and hiding reach analytics as BI events alone.
    /// </summary>
    protected override bool TracksStepOnShow => false;

    protected override bool TracksStepOnHide => false;
}
