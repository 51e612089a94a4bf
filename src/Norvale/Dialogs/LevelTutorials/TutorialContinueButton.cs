/*
 * Offers a play button over the letter wheel, which the owning dialog connects to its own closing.
 * It stays hidden until TryShow finds that the next level's settings ask for it.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.Dialogs;

/// <summary>A large round button over the letter wheel, for levels that want it.</summary>
internal sealed class TutorialContinueButton : PushButton
{
    private const float Diameter = 168;

    public TutorialContinueButton() : base(Tone.Coral, new Vector2(Diameter), null, 10)
    {
        Icon = new Picture(Assets.Icon("play", Diameter / 2, Theme.White));
        (Active, Anchor) = (false, Anchor.Bottom);
    }

    /// <summary>
    /// A null anywhere along the settings makes this false, so a level without tutorial settings
    /// gets no button.
    /// </summary>
    public static bool IsWanted => GameSettings.Instance.TutorialSystemSettings.GetNextLevelSettings()?
        .Components.HasComponent<ShowContinueButtonOnStartLevelDialogSettingsComponent>() == true;

    public void TryShow()
    {
        // Assigned both ways, so a reused button also disappears again for a level that does not
        // want it.
        Active = IsWanted;
        this.ScaleTo(1, Theme.DialogOpenTime, Theme.DialogOpenEase).From(Vector2.Zero);
    }

    protected override void OnLateFrame(float seconds) => WorldPosition = GameScreenHelper.Wheel.WorldPosition;
}
