using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>When the button explains itself.</summary>
public sealed class TutorialInfo
{
    [Required] public bool ShowClickTutorial;

    [Required] public bool ShowConfirmationDialogTutorial;

    /// <summary>The number of the first level on which it may.</summary>
    [Required] public int MinTutorialLevelId;

    [Required] public int MaxTutorialLevelId;
}
