/*
 * Shows an optional message and then, if the settings ask for it, the hand for the first unguessed
 * word. ShowHand is the one way to it: the closing of the message, a shuffle and each selected
 * word lead there. Nothing is saved, so the message comes again with each activation.
 */
using Extensions.Localization;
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

    private static ILocalizationController Texts => Localization.Instance.Controller;

    public override void Activate()
    {
        string message = tutorialSettings.TutorialMessage;
        // An empty message means no dialog, and the hand comes after a short delay instead.
        if (message.Length == 0)
        {
            Tween.DelayedCall(HandDelay, ShowHand);
        }
        else if (DialogsManager.Instance.ShowTutorialDialog(Texts.Has(message) ? Texts.Get(message) : message) is { } dialog)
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
        // The delayed call and the dialog's closing are not cancelled by Release, so the flag has
        // to stop them here.
        if (!_isReleased && tutorialSettings.ShowAlphabetTutorial)
        {
            GameScreenController.ShowAlphabetTutorialForFirstUnguessedWord(withTrail: false, darkTrail: false);
        }
    }
}
