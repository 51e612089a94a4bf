/*
 * Draws one found word as a button and opens its description when pressed. InitializeView has to
 * run before a press can be handled, because OnWordClick reads the word it stored; it may run
 * again to give the same button another word.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Services.Analytics;

namespace Norvale.Dialogs;

/// <summary>A word that the player has found. A press tells what it means.</summary>
public sealed class DictionaryWordView : ChoiceButton
{
    private const float IconSize = 44, TextLeft = 24, BonusTextLeft = 70;

    private readonly Picture _bonusWordIcon = new(Assets.Icon("bonus-words", IconSize)) { Anchor = Anchor.Left, Position = new Vector2(42, 0) };
    private DictionaryWordInfo? _wordInfo;

    public DictionaryWordView() : base("", "search")
    {
        Front.Add(_bonusWordIcon);
        Clicked += OnWordClick;
    }

    /// <summary>
    /// Sets each property for both kinds of word, so a reused view keeps nothing of its last one. A
    /// bonus word's icon, 44 wide around 42, ends at 64, and its text starts at 70.
    /// </summary>
    public void InitializeView(DictionaryWordInfo word)
    {
        _wordInfo = word;
        Text.Text = word.Word.ToUpperInvariant();
        Text.Margins = Text.Margins with { Left = word.ItIsBonusWord ? BonusTextLeft : TextLeft };
        _bonusWordIcon.Active = word.ItIsBonusWord;
        Tone = word.ItIsBonusWord ? Tone.Sun : Tone.Paper;
    }

    private void OnWordClick()
    {
        if (DialogsHelper.CheckWeb())
        {
            DialogsManager.Instance.ShowWordDescriptionDialog(_wordInfo!.Word, _wordInfo.ItIsBonusWord);
            AnalyticsController.Instance.TrackLevelOpenDescriptionWords(_wordInfo.Word);
        }
    }
}
