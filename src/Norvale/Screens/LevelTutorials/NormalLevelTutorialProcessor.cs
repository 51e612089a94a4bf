using Kiln;
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.Screens;

/// <summary>A message at the start; then a hand may trace each next word.</summary>
public sealed class NormalLevelTutorialProcessor(GameScreenController gameScreenController, NormalTutorialSettingsComponent tutorialSettings)
    : BaseLevelTutorialProcessor(gameScreenController)
{
    private const float HandDelay = 0.1f;

    private bool _isReleased;

    public override void Activate()
    {
        if (tutorialSettings.TutorialMessage.Length == 0)
        {
            Tween.DelayedCall(HandDelay, ShowHand);
        }
        else if (DialogsManager.Instance.ShowTutorialDialog(tutorialSettings.TutorialMessage) is { } dialog)
        {
            dialog.OnClose += _ => ShowHand();
        }
        GameScreenController.OnShuffleAlphabet += ShowHand;
        GameScreenController.OnWordSelectedCallback += OnWordSelected;
    }

    public override void Release()
    {
        _isReleased = true;
        GameScreenController.OnShuffleAlphabet -= ShowHand;
        GameScreenController.OnWordSelectedCallback -= OnWordSelected;
    }

    private void OnWordSelected(string word, SelectWordResult result) => ShowHand();

    private void ShowHand()
    {
        if (!_isReleased && tutorialSettings.ShowAlphabetTutorial)
        {
            GameScreenController.ShowAlphabetTutorialForFirstUnguessedWord(withTrail: false, darkTrail: false);
        }
    }
}
