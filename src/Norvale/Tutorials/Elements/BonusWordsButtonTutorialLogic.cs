namespace Norvale.Tutorials;

/// <summary>Explains the suitcase after the first bonus word.</summary>
public sealed class BonusWordsButtonTutorialLogic() : TrackedTutorialSetting("bonus_words_tutor")
{
    public override TutorialType TutorialType => TutorialType.BonusWordsButton;
}
