/*
 * Shows the found words in a scrolling grid of two columns, or a message in its place while there
 * are none. ShowDialog fills the grid from the player's data before the base class shows the card,
 * so a reopened dialog has the current words. The DictionaryWordView buttons are kept between
 * showings and reused, and each handles its own press.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>The words that the player has found, the newest first.</summary>
public sealed class DictionaryDialogController : CardDialogController
{
    /// <summary>The list cuts off what stands out, and the words cast shadows.</summary>
    private const float ShadowRoom = 24;

    private static readonly Vector2 ListSize = new(Theme.ContentWidth, 880);

    private readonly Column _infoMessage;
    private readonly Grid _wordsListContent = new() { Columns = 2, CellSize = new Vector2(252, 72), Spacing = 16, Padding = new Insets(0, 0, 4, 24) };
    private readonly ScrollView _scrollRect;
    private readonly List<DictionaryWordView> _dictionaryWordViews = [];

    public DictionaryDialogController()
    {
        _infoMessage = new Column
        {
            Spacing = 20,
            Children = { new Picture(Assets.Icon("guide", 200)), new Label(Texts.Body).Saying(LocalizationKeys.GameScreenDictionaryInfoKey) },
        };
        // Wider than the node around it by 2 * 24 = 48, which leaves the shadows room at the
        // sides; the node keeps ListSize for the card's layout.
        _scrollRect = new ScrollView { Size = ListSize + new Vector2(2 * ShadowRoom, 0), Content = _wordsListContent, FadeLength = 100 };
        ScrollBar bar = Bars.Scroll(_scrollRect);
        bar.Position = new Vector2(18, 0);
        Card = new DialogCard { CloseButton = Buttons.Close(), Children = { _infoMessage, new Node { Size = ListSize, Children = { _scrollRect, bar } } } };
        Card.Title.Saying(LocalizationKeys.GameScreenDictionaryTitleKey);
        ShowSound = AudioActionType.DialogDictionaryOpen;
    }

    public override object GetKey() => DialogType.Dictionary;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        FillDictionary();
        base.ShowDialog(onShowComplete);
        // Set once the grid is filled, since the scroll view outlives a showing and would keep the
        // place where the player left off.
        _scrollRect.NormalizedPosition = 1;
        AnalyticsController.Instance.TrackDictionaryDialogShowEvent();
    }

    public override void CloseDialog(Action<BaseDialogController>? onCloseComplete, bool withAnimation)
    {
        base.CloseDialog(onCloseComplete, withAnimation);
        AudioController.Instance.PlayAudioAction(AudioActionType.DialogDictionaryClose);
    }

    /// <summary>
    /// Takes the first words up to the configured maximum: with 150 words and a maximum of 100,
    /// count is 100. Views are added but not removed; after a showing with 20 words, one with 12
    /// refills views 0 to 11 and switches 12 to 19 off.
    /// </summary>
    private void FillDictionary()
    {
        List<DictionaryWordInfo> words = PlayerInventory.Instance.LocalPlayerData.GameProgress.WordDictionary.GameDictionary();
        int count = Math.Min(words.Count, GameSettings.Instance.DictionarySettings.GameDictionaryMaxWordsCount);
        _infoMessage.Active = count == 0;
        // The parent holds the list and its scroll bar, so both go together.
        _scrollRect.Parent!.Active = count > 0;
        while (_dictionaryWordViews.Count < count)
        {
            DictionaryWordView view = new();
            _dictionaryWordViews.Add(view);
            _wordsListContent.Add(view);
        }
        for (int i = 0; i < _dictionaryWordViews.Count; i++)
        {
            _dictionaryWordViews[i].Active = i < count;
            if (i < count)
            {
                _dictionaryWordViews[i].InitializeView(words[i]);
            }
        }
    }
}
