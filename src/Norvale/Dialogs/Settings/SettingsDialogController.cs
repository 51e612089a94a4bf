/*
 * Gathers the player's settings in one card. The constructor builds the buttons and wires their
 * clicks once; ShowDialog then fits them to the moment: the stored sound states, the level, the
 * consent rules, and whether a game is on. Switches write straight into the player's settings and
 * report to analytics. While the dialog is enabled it also listens for a change of language, to
 * keep the caption of the language button right.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Consent;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Sound, music, language, the ways out, and the texts that one never reads.</summary>
public sealed class SettingsDialogController : CardDialogController
{
    private readonly AudioSettingSwitcher _soundSwitch =
        new("sound", LocalizationKeys.MainScreenSettingsSoundKey, AudioController.Instance.SoundGroup);

    private readonly AudioSettingSwitcher _musicSwitch =
        new("music", LocalizationKeys.MainScreenSettingsMusicKey, AudioController.Instance.MusicGroup);

    private readonly PushButton _languageButton = new(Tone.Paper, new Vector2(232, 72), Theme.SmallRadius, 6)
    {
        Content = { Spacing = 10 },
        Caption = new Label(Texts.Small),
        Icon = new Picture(Assets.Icon("back", 26)) { Rotation = 90 },
    };

    private readonly PushButton _mainMenuButton = Buttons.Refusal("").Saying(LocalizationKeys.MainScreenSettingsMenuKey);
    private readonly PushButton _cmpButton = Buttons.Refusal("").Saying(LocalizationKeys.DialogSettingsButtonCMPKey);
    private readonly PushButton _exitButton = Buttons.Refusal("").Saying(LocalizationKeys.DialogExitQuitKey);

    public SettingsDialogController()
    {
        _languageButton.Clicked += OnLanguageClick;
        _mainMenuButton.Clicked += OnBackClick;
        _cmpButton.Clicked += static () => ShowCmp().Forget();
        _exitButton.Clicked += static () => DialogsManager.Instance.ShowExitDialog();
        Card = new DialogCard
        {
            CloseButton = Buttons.Close(),
            Children =
            {
                SettingRow.List(_soundSwitch, _musicSwitch, new SettingRow("language", LocalizationKeys.MainScreenSettingsLanguageKey, _languageButton)),
                Buttons.Pair(_mainMenuButton, _exitButton),
                _cmpButton,
                new InformationLinks(),
            },
        };
        Card.Title.Saying(LocalizationKeys.MainScreenPanelSettingsKey);
    }

    /// <summary>
    /// Looked up at each use rather than kept, so the static callbacks below write to the player
    /// data of that moment.
    /// </summary>
    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;

    private static bool IsInGame => ScreensRouter.Instance.CurrentScreen == AppScreenType.Game;

    public override object GetKey() => DialogType.Settings;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        int level = GameLevelData.Current.ChaptersUnlockedLevelId + 1;
        // The configured levels count from 1 and the id from 0, hence the + 1 above: id 0 is
        // looked up as level 1. On a listed level the button still shows in a game but cannot be
        // pressed.
        _mainMenuButton.IsInteractable = !GameSettings.Instance.ScreensSettings.SettingsDialog.DisabledMainMenuButtonLevels.Contains(level);
        _mainMenuButton.Active = IsInGame;
        // Asked at each showing, as the button only makes sense where the player must be able to
        // change the consent.
        _cmpButton.Active = ConsentManager.Instance.ArePrivacyOptionsRequired();
        // In a game both buttons share the line at equal width; elsewhere the menu button is
        // hidden and the exit button takes the full width.
        _exitButton.Size = _exitButton.Size with { X = IsInGame ? _mainMenuButton.Size.X : Theme.ContentWidth };
        // ReInit also sets the sound group itself, so showing the dialog brings the sounds in line
        // with the stored state. The callback runs only on a click, and therefore nothing is
        // tracked here.
        _soundSwitch.ReInit(Settings.SoundActivity, static state =>
        {
            Settings.SoundActivity = state;
            AnalyticsController.Instance.TrackAudioSwitchEvent("sounds_click", state);
        });
        _musicSwitch.ReInit(Settings.MusicActivity, static state =>
        {
            Settings.MusicActivity = state;
            AnalyticsController.Instance.TrackAudioSwitchEvent("music_click", state);
        });
        base.ShowDialog(onShowComplete);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Paired with the removal in OnDisabled; without that, a hidden dialog would go on
        // reacting and each new showing would add another call.
        Localization.Instance.Controller.OnLanguageChange += ShowLanguage;
        // The language may have changed while nobody was listening, so the caption is also set at
        // once.
        ShowLanguage();
    }

    protected override void OnDisabled()
    {
        Localization.Instance.Controller.OnLanguageChange -= ShowLanguage;
        base.OnDisabled();
    }

    private static void OnLanguageClick()
    {
        DialogsManager.Instance.ShowLanguageDialog();
        AudioController.Instance.PlayAudioAction(AudioActionType.GameplayClick);
    }

    /// <summary>Lets the player reconsider the consent.</summary>
    private static async Task ShowCmp()
    {
        // The status is read only after the player has finished with the form, so analytics gets
        // the new answer and not the old one.
        await ConsentManager.Instance.ShowPreferences();
        AnalyticsController.Instance.TrackConsentReset(auto: false);
        AnalyticsController.Instance.SetGdprConsent(ConsentManager.Instance.ConsentStatus);
    }

    /// <summary>
    /// The name of a language is the text under the template plus its code, the same key that the
    /// language dialog uses for its buttons.
    /// </summary>
    private void ShowLanguage() => _languageButton.Caption!.Text =
        Localization.Instance.Controller.Get(LanguageDialogController.LocaleTemplate + Settings.OriginalLocaleName);

    private void OnBackClick()
    {
        if (IsInGame)
        {
            // The dialogs go first, and then the game screen takes its own way back. The screen is
            // taken as present, because IsInGame has just found it to be the current one.
            DialogsManager.Instance.CloseAllActiveDialogs(force: true);
            ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.OnBack(force: true);
        }
        else
        {
            AnalyticsController.Instance.TrackGameScreenOnBack();
        }
        CloseDialog();
    }
}
