/*
 * Lets the player pick a language and applies it only on saving. ShowDialog marks the language in
 * use; a click on a choice goes to SelectLanguage, which moves the mark and updates the save
 * button. That button decides through IsChanged whether TrySaveLanguage writes the setting and
 * reopens the screen, or merely closes the dialog.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>All languages of the game. The chosen one counts when it is saved.</summary>
public sealed class LanguageDialogController : CardDialogController
{
    /// <summary>Before a language's code: its name.</summary>
    public const string LocaleTemplate = "MainScreen.Settings.";

    private const int Columns = 2;

    private readonly Dictionary<string, ChoiceButton> _buttons = [];
    private readonly LanguageSaveButtonView _languageSaveButton = new();
    /// <summary>
    /// Only a choice so far; the settings do not know it until TrySaveLanguage.
    /// </summary>
    private string _selectedLanguageKey = "";

    public LanguageDialogController()
    {
        Grid buttonsGroup = new() { Columns = Columns, Spacing = 16, CellSize = new Vector2(252, 72) };
        foreach (string key in SettingsData.AllLocales)
        {
            ChoiceButton button = new("");
            button.Text.Saying(LocaleTemplate + key);
            button.Clicked += () => SelectLanguage(key);
            buttonsGroup.Add(button);
            _buttons[key] = button;
        }
        // IsChanged is read at the click, not here, so it reflects the latest choice.
        _languageSaveButton.Clicked += () => TrySaveLanguage(_languageSaveButton.IsChanged);
        Card = new DialogCard { Children = { buttonsGroup, _languageSaveButton } };
        Card.Title.Saying(LocalizationKeys.MainScreenSettingsLanguageKey);
    }

    private static PlayerInventory Player => PlayerInventory.Instance;

    public override object GetKey() => DialogType.Language;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        string current = Player.LocalPlayerData.Settings.OriginalLocaleName;
        // Must come before SelectLanguage, which compares with the language given here. Otherwise
        // the button would offer to save a language that is already in use.
        _languageSaveButton.Construct(current);
        SelectLanguage(current);
        base.ShowDialog(onShowComplete);
    }

    private void SelectLanguage(string languageKey)
    {
        _selectedLanguageKey = languageKey;
        _languageSaveButton.UpdateView(languageKey);
        foreach ((string key, ChoiceButton button) in _buttons)
        {
            button.IsChosen = key == languageKey;
        }
    }

    private void TrySaveLanguage(bool changed)
    {
        if (changed)
        {
            // Written before the screen reopens, so that the screen is built for the new language.
            // The key of the button is first turned into the game's own code.
            Player.LocalPlayerData.Settings.LocaleName = GLM.ToGameCode(_selectedLanguageKey);
            ReopenScreen();
        }
        CloseDialog();
    }

    /// <summary>Each language has its own levels and its own place in the journey.</summary>
    private static void ReopenScreen()
    {
        ScreensRouter router = ScreensRouter.Instance;
        if (router.CurrentScreen != AppScreenType.Game)
        {
            // Outside the game, the main screen is rebuilt by force, even if it is the one
            // showing.
            router.ShowMainScreen(MainScreenPanel.MainMenu, animated: false, forceReinit: true);
            return;
        }
        DialogsManager.Instance.CloseAllActiveDialogs(force: true);
        // With 0 completed levels the player goes straight into a game; from 1 on, the game screen
        // is left through its own way back.
        if (GameLevelData.Current.CompletedLevelsCommonCount < 1)
        {
            router.ShowGameScreen(null, animated: true, forceReinit: false);
        }
        else
        {
            ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.OnBack(force: true);
        }
    }
}
