/*
 * Shows a card that explains an event in one or more steps, with a line about gifts and a continue
 * button. Initialize must come first, since ShowDialog reads Data; ShowDialog then sets the
 * starting alpha and has the subclass write its steps through FillSteps. Whether the parts fade in
 * one by one is decided there and kept in _isRevealed, so that OnDialogOpened acts on the same
 * answer. While that reveal runs, the dialog is not interactable.
 */
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Explains an event. The first time, right after a level, one thing comes after the other.</summary>
public abstract class SimpleEventsTutorialDialogControllerBase : CardDialogController
{
    private const float ShowDelay = 1, ShowTime = 1, ShowPause = 0.1f;

    private readonly SimpleEventsDummyRoundIconView _eventIcon = new();
    private readonly HurryArea _hurryArea = new();
    private readonly Node[] _tutorialElementsShowAnimationSequence;
    private readonly Node[] _lastTutorialElementsToShowInAnimationSequenceSynchronously;
    private bool _isRevealed;

    protected SimpleEventsTutorialDialogControllerBase(int stepsCount)
    {
        Steps = new SimpleEventsTutorialStep[stepsCount];
        for (int i = 0; i < stepsCount; i++)
        {
            Steps[i] = new SimpleEventsTutorialStep();
        }
        Label title = new Label(Texts.Row).Saying(LocalizationKeys.DialogSimpleEventsTutorialDialogLabelMeetGoalsKey);
        Label gifts = new Label(Texts.Body).Saying(LocalizationKeys.DialogSimpleEventsTutorialDialogLabelGetRewardsKey);
        PushButton continueButton = Buttons.Main("").Saying(LocalizationKeys.DialogSimpleEventsTutorialDialogButtonContinueKey);
        continueButton.Clicked += CloseDialog;
        Column steps = new() { Spacing = 16 };
        steps.Add([.. Steps]);
        Card = DialogCard.WithRibbon("", _eventIcon);
        Card.Add(title, steps, gifts, continueButton);
        AddBehindCard(_hurryArea);
        // The order is the order of appearance, and the button has to be last: the reveal gives
        // the last entry another sound and lets the gifts join its fade.
        _tutorialElementsShowAnimationSequence = [.. Steps, continueButton];
        _lastTutorialElementsToShowInAnimationSequenceSynchronously = [gifts];
    }

    protected SimpleEventsTutorialStep[] Steps { get; }

    protected ActivatedSimpleEventData Data { get; private set; } = null!;

    public void Initialize(ActivatedSimpleEventData data) => Data = data;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        _isRevealed = SimpleEventsCommonData.NeedShowTutorialAnimation;
        _eventIcon.UpdateView(Data);
        // Comes before the base shows the dialog, or the parts would be visible until the reveal
        // starts.
        SetTutorialElementsAlpha(_isRevealed ? 0 : 1);
        // With another kind of rewards component, the ribbon keeps the text it already has.
        if (Data.EventInfo.GetRewardsDialogComponent() is SimpleEventsChainOfTilesRewardsDialogInfoComponent look)
        {
            Card.Title.Text = look.Title.GetCurrentLanguageText(canReturnDefault: false);
        }
        base.ShowDialog(onShowComplete);
        FillSteps();
    }

    public override void OnDialogOpened()
    {
        base.OnDialogOpened();
        if (_isRevealed)
        {
            HandleTutorialAnimation();
        }
    }

    /// <summary>
    /// Runs on each ShowDialog, so the texts follow the language in use at that moment.
    /// </summary>
    protected abstract void FillSteps();

    /// <summary>For events that one sentence explains.</summary>
    protected void FillStep(LocaleContainer description)
    {
        Steps[0].Description.Text = description.GetCurrentLanguageText(canReturnDefault: false);
        Steps[0].ShowIcon(Data.EventInfo.ProgressElementIcon.Value);
    }

    private void SetTutorialElementsAlpha(float alpha)
    {
        foreach (Node element in _tutorialElementsShowAnimationSequence.Concat(_lastTutorialElementsToShowInAnimationSequenceSynchronously))
        {
            element.Alpha = alpha;
        }
    }

    /// <summary>
    /// With two steps there is 1 s of waiting, then 1 s for each of three elements with 0.1 s
    /// between them, so input returns after 4.2 s.
    /// </summary>
    private void HandleTutorialAnimation()
    {
        SetInteractable(false);
        Sequence reveal = new Sequence().Interval(ShowDelay);
        Node last = _tutorialElementsShowAnimationSequence[^1];
        foreach (Node element in _tutorialElementsShowAnimationSequence)
        {
            // Declared inside the loop, so each callback, which runs later, keeps the sound of its
            // own element.
            AudioActionType sound = element == last ? AudioActionType.ButtonShow : AudioActionType.PlayerItemsPanelIn;
            reveal.Then(() => AudioController.Instance.PlayAudioAction(sound)).Then(element.FadeTo(1, ShowTime));
            if (element != last)
            {
                reveal.Interval(ShowPause);
            }
        }
        foreach (Node element in _lastTutorialElementsToShowInAnimationSequenceSynchronously)
        {
            // Joins the fade added last, that of the button, so the gifts add no time.
            reveal.With(element.FadeTo(1, ShowTime));
        }
        _hurryArea.Show = reveal.Then(() => SetInteractable(true));
    }
}
