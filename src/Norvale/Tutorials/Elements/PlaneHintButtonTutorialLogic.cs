/*
 * Gives the base class its key and type, and fills a number from the hint settings into the
 * message.
 */
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Tutorials;

/// <summary>Also says how many letters a plane opens.</summary>
public sealed class PlaneHintButtonTutorialLogic() : TrackedTutorialSetting("hint_plane_tutor")
{
    public override TutorialType TutorialType => TutorialType.PlaneHintButton;

    /// <summary>
    /// Without settings for the plane the number is 1.
    /// </summary>
    public override object[]? AdditionalWordsForMessage() =>
        [GameSettings.Instance.HintsSettings.GetHintSettings(PlayerItem.Plane)?.HintsCountUsedAtTime ?? 1];
}
