/*
 * Compares the picked language with the one given to Construct and sets its tone, caption and
 * IsChanged by the result. Construct has to run before UpdateView each time the dialog opens;
 * picking the first language again turns saving back into closing.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Closes, until another language is picked: then it saves, and says so in that language.</summary>
public sealed class LanguageSaveButtonView : PushButton
{
    private string _firstLanguageKey = "";

    public LanguageSaveButtonView() : base(Tone.Coral, new(Theme.ContentWidth, 104), Theme.WideRadius, 8) => Caption = new Label(Texts.Row);

    public bool IsChanged { get; private set; }

    /// <param name="languageKey">What the player reads now.</param>
    public void Construct(string languageKey) => _firstLanguageKey = languageKey;

    public void UpdateView(string languageKey)
    {
        IsChanged = languageKey != _firstLanguageKey;
        Tone = IsChanged ? Tone.Coral : Tone.Paper;
        string key = IsChanged ? LocalizationKeys.SettingsLanguageSaveKey : LocalizationKeys.SettingsLanguageCloseKey;
        ILocalizationController texts = Localization.Instance.Controller;
        // Asks for the text in the picked language first; if that is missing or empty, the text of
        // the current language is used.
        Caption!.Text = texts.Get(key, LanguageHelper.GetLanguage(languageKey)) is { Length: > 0 } text ? text : texts.Get(key);
    }
}
