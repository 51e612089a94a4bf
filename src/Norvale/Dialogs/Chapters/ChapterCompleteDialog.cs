/*
 * Celebrates a finished chapter with its country's name, a progress line and a ticked print of
 * each stage, then leads the player on. InitializePoolItem fills the card each time the instance
 * is taken from the pool, and ReleasePoolItem removes the prints again. Closing is more than
 * hiding: CloseDialog may also open the next level and offer an interstitial ad.
 */
using Extensions.Localization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Audio;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>A country is done: its name, and the pictures of all its stages.</summary>
public sealed class ChapterCompleteDialog : CardDialogController
{
    private const float PrintWidth = 176, MiddleWidth = 192, SmallWidth = 160, Turn = 5;
    private const int PrintsInOneRow = 3;

    private readonly Label _praise = new(Texts.Row);
    private readonly PushButton _next = Buttons.Main("");
    private readonly Label _countryStagesProgressLabel = new(Texts.Body);
    /// <summary>
    /// The negative spacing makes neighbouring prints overlap by 14.
    /// </summary>
    private readonly Flow _prints = new() { Spacing = -14 };

    public ChapterCompleteDialog()
    {
        _next.Clicked += CloseDialog;
        Card = DialogCard.WithRibbon("");
        Card.Add(_praise, _countryStagesProgressLabel, _prints, _next);
        AddBehindCard(new Confetti());
        ShowSound = AudioActionType.DialogChapterCompleteShow;
    }

    /// <summary>There is nothing new to come first, so the way leads straight into a level.</summary>
    public bool OpenGameScreenOnButtonClick { get; set; }

    public override object GetKey() => DialogType.ChapterCompleteDialog;

    /// <summary>
    /// The back key does nothing here, so the player leaves through the card's own buttons.
    /// </summary>
    public override bool IsCancelable() => false;

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        ChapterStageInfo current = GameLogic.Instance.Chapters.GetCurrentStageWithChapter(out ChapterInfo chapter, out _, out _, 1);
        // The ascending order matters twice: the prints are laid out in it, and the progress line
        // counts by it. A current stage at index 4 of 5 gives the numbers 5 and 5.
        List<ChapterStageInfo> stages = ChaptersLogicModule.GetCorrectStagesOrder(chapter, ascendingOrder: true);
        Card.Title.Text = chapter.CountryName.GetCurrentLanguageText(canReturnDefault: false);
        // With all available chapters complete, the texts speak of the whole journey and name the
        // number of chapters; otherwise they are the usual praise and "continue".
        var texts = Localization.Instance.Controller;
        (_praise.Text, _next.Caption!.Text) = GameLogic.Instance.Chapters.AllAvailableChaptersAreCompleted(0)
            ? (texts.GetFormatted("Dialog.ChapterComplete.Label.JourneyComplete", GameSettings.Instance.ChaptersSettings.Chapters.Count),
                texts.Get("Dialog.ChapterComplete.Button.PlayOn"))
            : (texts.Get(LocalizationKeys.DialogChapterCompleteLabelAdmirationKey), texts.Get(LocalizationKeys.DialogChapterCompleteButtonContinueKey));
        _countryStagesProgressLabel.Text = texts.GetFormatted(
            LocalizationKeys.DialogChapterCompleteStagesProgressKey, stages.IndexOf(current) + 1, stages.Count);
        for (int i = 0; i < stages.Count; i++)
        {
            // Three stages get widths 176, 192, 176 and rotations 5, 0, -5, so the outer two lean
            // opposite ways. Any other count gets straight prints of width 160.
            StagePrint print = Print(i, stages.Count);
            print.Tick.Active = true;
            _prints.Add(print);
            // The picture may arrive later, and nothing waits for it. The print is declared inside
            // the loop, so each callback fills its own.
            ChaptersDataProvider.Instance.GetStageBackgroundSpriteFromCallback(stages[i], picture => print.Photo.ShowPainted(picture).Forget());
        }
    }

    public override void ReleasePoolItem()
    {
        // InitializePoolItem only adds prints, so a reused dialog would otherwise show those of
        // the previous chapter too.
        _prints.DestroyChildren();
        base.ReleasePoolItem();
    }

    /// <summary>
    /// The parameterless CloseDialog behind the buttons ends up here. The overload with a
    /// completion callback, which the dialog service runs, does not, so the steps below are not
    /// repeated by it.
    /// </summary>
    public override void CloseDialog(bool withAnimation)
    {
        base.CloseDialog(withAnimation);
        if (OpenGameScreenOnButtonClick)
        {
            ScreensHelper.GoOnToNextLevel();
        }
        // The interstitial is offered only when no available chapter is left to complete, and
        // after the move to the next level, if there is one.
        if (GameLogic.Instance.Chapters.AllAvailableChaptersAreCompleted(0))
        {
            AdsManager.Instance.OfferInterstitial(AdConst.FullscreenStartLevel);
        }
    }

    /// <summary>Three lie like a hand of cards; more of them in rows.</summary>
    private static StagePrint Print(int place, int count) => count != PrintsInOneRow
        ? new StagePrint(SmallWidth)
        : new StagePrint(place == 1 ? MiddleWidth : PrintWidth) { Rotation = (1 - place) * Turn };
}
