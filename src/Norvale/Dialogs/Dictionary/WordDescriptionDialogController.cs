/*
 * Shows a word as the title, with a button that opens its page in the browser. InitializeDialog
 * stores the word and must come before a press, since OpenPage builds the address from it.
 */
using System.Globalization;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>A word, and the way to the page that explains it.</summary>
public sealed class WordDescriptionDialogController : CardDialogController
{
    private readonly PushButton _pageButton = Buttons.Wide("", icon: "dictionary").Saying(LocalizationKeys.DictionaryLinkKey);
    private string _word = "";

    public WordDescriptionDialogController()
    {
        Card = new DialogCard { CloseButton = Buttons.Close(), Children = { _pageButton } };
        _pageButton.Clicked += OpenPage;
    }

    private static string PageAddress => GameSettings.Instance.DictionarySettings.GetGameWordDescriptionUrl();

    public override object GetKey() => DialogType.WordDescription;

    public void InitializeDialog(string word, bool itsBonusWord)
    {
        _word = word;
        // With no address configured there is nothing to open, so the button is hidden.
        _pageButton.Active = PageAddress.Length > 0;
        Card.Title.Text = word.ToUpperInvariant();
        AnalyticsController.Instance.TrackWordDescriptionClick(PlayerInventory.Instance.LocalPlayerData.Settings.OriginalLocaleName, word, itsBonusWord);
    }

    /// <summary>
    /// Escaping keeps spaces and signs from breaking the address: "ice cream" goes in as
    /// ice%20cream. The word goes in as it was given, not in the title's capitals.
    /// </summary>
    private void OpenPage() => OpenUrlBrowser.OpenUrl(PageAddress.Replace("{0}", Uri.EscapeDataString(_word)));
}
