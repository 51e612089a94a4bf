/*
 * Presents the current stage of a chapter: the chapter's name, the stage's rank among its
 * siblings, and either a fact or a notice that the picture did not load. Initialize has to run
 * before the dialog is shown, because it fills in the texts and the guide icon and makes the
 * content visible again. The show animation then reveals the parts in turn, and both it and the
 * closing fade are handed to the hurry area. CloseDialog moves on to the next level unless the
 * opener does so itself, and then offers an ad.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>A new place: its picture as a postcard, its name, and something worth knowing about it.</summary>
public sealed class NewChapterBackgroundDialog : BaseDialogController
{
    /// <summary>Large and finely drawn: whoever opens the dialog lets it be painted before.</summary>
    public static readonly Art Frame = new PostcardFrameArt();

    private const float NameSize = 100, NameTime = 1, FrameTime = 0.4f, FactTime = 1, ButtonTime = 0.5f, HideTime = 0.5f;

    /// <summary>
    /// Holds the whole visible content, so that closing can fade it with one tween while showing
    /// fades the parts separately.
    /// </summary>
    private readonly Node _canvasGroup = new() { Anchor = Anchor.Fill };
    private readonly Picture _frame = new(Frame) { Anchor = Anchor.Fill };
    private readonly Picture _countryName = new() { Anchor = Anchor.Top, Position = new Vector2(0, -196) };
    private readonly Pill _countryStagesProgress = Pills.Glass("");
    private readonly Picture _guide = new() { Size = new Vector2(132) };
    private readonly Label _message = new(Texts.Speech) { Alignment = new Vector2(0, 0.5f) };
    /// <summary>
    /// Built in the constructor because its children include _guide and _message, and a field
    /// initializer cannot refer to other instance fields.
    /// </summary>
    private readonly Row _factCanvasGroup;
    private readonly PushButton _continueButton = Buttons.Main("", "play").Saying(LocalizationKeys.DialogNewChapterBackgroundButtonContinueKey);
    private readonly HurryArea _hurryArea = new();
    /// <summary>
    /// Kept from Initialize until CloseDialog, which reads it to decide who starts the level.
    /// </summary>
    private bool _isOpenFromMainScreen;

    public NewChapterBackgroundDialog()
    {
        (_countryStagesProgress.Anchor, _countryStagesProgress.Position) = (Anchor.Top, new Vector2(0, -300));
        // Four lines have room. Longer facts grow upwards into the picture, so that all are written in letters of one size.
        _factCanvasGroup = new Row
        {
            Anchor = Anchor.Bottom,
            Pivot = new Vector2(0.5f, 0),
            Position = new Vector2(0, 232),
            Size = new Vector2(600, Node.Free),
            LeastSize = new Vector2(0, 192),
            Padding = new Insets(28, 26, 20, 24),
            Spacing = 14,
            Alignment = new Vector2(0, 0.5f),
            FadesAsOne = true,
            Children = { new Picture(Plates.Card) { Anchor = Anchor.Fill }, _guide, _message },
        };
        (_continueButton.Anchor, _continueButton.Position, _continueButton.Size) = (Anchor.Bottom, new Vector2(0, 130), new Vector2(440, 132));
        _continueButton.Clicked += CloseDialog;
        _canvasGroup.Add(_frame, _countryName, _countryStagesProgress, _factCanvasGroup, _continueButton);
        // The hurry area stays outside _canvasGroup, so the fades of the content do not touch it.
        Add(_hurryArea, _canvasGroup);
    }

    public override bool BackgroundBlur => false;

    public override object GetKey() => DialogType.NewChapterBackground;

    public override bool IsCancelable() => false;

    /// <param name="actualBackgroundIsShowed">The picture behind it is that of this place.</param>
    /// <param name="isOpenFromMainScreen">The level is opened by whoever opened the dialog.</param>
    public void Initialize(bool actualBackgroundIsShowed, bool isOpenFromMainScreen)
    {
        _isOpenFromMainScreen = isOpenFromMainScreen;
        // The closing fade leaves the group at 0 and the show animation resets only its children,
        // so a dialog shown again would stay invisible without this.
        _canvasGroup.Alpha = 1;
        var texts = Localization.Instance.Controller;
        ChapterStageInfo stage = GameLogic.Instance.Chapters.GetCurrentStageWithChapter(out ChapterInfo chapter, out _, out _, 0);
        // The rank counts from 1 in ascending order: the third stage has index 2 and is shown as 3
        // out of chapter.Stages.Count.
        int place = ChaptersLogicModule.GetCorrectStagesOrder(chapter, ascendingOrder: true).IndexOf(stage) + 1;
        _countryName.Art = Texts.Lettering(chapter.CountryName.GetCurrentLanguageText(canReturnDefault: false), NameSize);
        _countryStagesProgress.Caption.Text = texts.GetFormatted(LocalizationKeys.DialogNewChapterBackgroundStagesProgressKey, place, chapter.Stages.Count);
        _guide.Art = Assets.Icon(actualBackgroundIsShowed ? "guide" : "guide-sad", _guide.Size.X);
        _message.Text = actualBackgroundIsShowed
            ? stage.Fact.GetCurrentLanguageText(canReturnDefault: false)
            : texts.Get(LocalizationKeys.DialogNewChapterBackgroundNotLoadedBackgroundMessageKey);
        // The same flag picks the sad guide and the replacement message above, so the event is
        // tracked just when the player sees that notice.
        if (!actualBackgroundIsShowed)
        {
            AnalyticsController.Instance.TrackBackgroundMissingEvent();
        }
    }

    public override void CloseDialog(bool withAnimation)
    {
        base.CloseDialog(withAnimation);
        // Whoever opened the dialog from the main screen opens the level too; going on here as
        // well would start it twice.
        if (!_isOpenFromMainScreen)
        {
            ScreensHelper.GoOnToNextLevel();
        }
        AdsManager.Instance.OfferInterstitial(AdConst.FullscreenStartLevel);
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        // The parts are hidden one by one, not through _canvasGroup, since each has its own fade
        // in the sequence below.
        _frame.Alpha = _countryName.Alpha = _countryStagesProgress.Alpha = _factCanvasGroup.Alpha = _continueButton.Alpha = 0;
        // Left alone, the name and the progress take 1 and the frame 0.4 beside them. After a
        // pause of 0.1 the fact takes 1, and after another of 0.5 the button takes 0.5. The button
        // therefore starts at 2.6, and onShowComplete runs at 3.1.
        return _hurryArea.Show = new Sequence()
            .Then(static () => Play(AudioActionType.TextShow))
            .Then(_countryName.FadeTo(1, NameTime))
            .With(_frame.FadeTo(1, FrameTime))
            .With(_countryStagesProgress.FadeTo(1, NameTime))
            .Interval(0.1f)
            .Then(static () => Play(AudioActionType.TextShow))
            .Then(_factCanvasGroup.FadeTo(1, FactTime))
            .Interval(0.5f)
            .Then(static () => Play(AudioActionType.ButtonShow))
            .Then(_continueButton.FadeTo(1, ButtonTime))
            .Then(onShowComplete);
    }

    /// <summary>
    /// The pause after the fade delays onCloseComplete to 1.5 after the start. Assigning the
    /// sequence to the hurry area replaces the show sequence it held before.
    /// </summary>
    protected override Tween? PlayCloseDialogAnimation(Action onCloseComplete) =>
        _hurryArea.Show = new Sequence().Then(_canvasGroup.FadeTo(0, HideTime)).Interval(1).Then(onCloseComplete);

    private static void Play(AudioActionType sound) => AudioController.Instance.PlayAudioAction(sound);
}
