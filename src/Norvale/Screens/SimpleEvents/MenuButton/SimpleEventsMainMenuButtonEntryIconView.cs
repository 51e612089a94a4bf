/*
 * Shows the event's button and leaves the drawing to one inner view, chosen by the type of the
 * event's button component. The constructor places the inner views inactive in the button and keys
 * them by that type; UpdateViewAdditionalElements turns off the former one and turns on the match.
 * SetupViewState and then UpdateViewState play the progress of a completed level. Between them
 * _isUnderAnimation keeps the icon available and the chosen view unchanged.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Screens.Final.GameEventsAnimations.Enums;
using Norvale.Services.Audio;

namespace Norvale.Screens;

/// <summary>The button of the event, on the main screen and above a completed level. Each kind of look has a view of its own inside.</summary>
public sealed class SimpleEventsMainMenuButtonEntryIconView : BaseEntryIconView
{
    private const float ClickTime = 0.5f, ClickScale = 0.8f, ClickShade = 0.2f;

    private static readonly Art Shade = Plates.Flat(Theme.Ink, Theme.WideRadius);

    private readonly Dictionary<Type, SimpleEventsMainMenuButtonViewBase> _views;
    private readonly PushButton _button = new(Tone.Paper, new Vector2(104), Theme.WideRadius, 6);
    private readonly Picture _pressedShade = new(Shade) { Anchor = Anchor.Fill, Alpha = 0 };
    private SimpleEventsMainMenuButtonViewBase? _enabledView;
    private bool _isUnderAnimation;

    public SimpleEventsMainMenuButtonEntryIconView()
    {
        // A new look must be added to this array to be found. Each needs a component type of its
        // own, as ToDictionary throws on a duplicate key.
        SimpleEventsMainMenuButtonViewBase[] views = [new SimpleEventsMainMenuButtonRoundIconView()];
        _views = views.ToDictionary(static view => view.GetMainMenuButtonComponentType());
        foreach (SimpleEventsMainMenuButtonViewBase view in views)
        {
            view.SetActivity(false);
            _button.Front.Add(view);
        }
        _button.Front.Add(_pressedShade);
        Button = _button;
    }

    public override GameEventAnimationType GameEventType => GameEventAnimationType.SimpleEventsProgress;

    private static SimpleEventsLogicModule LogicModule => GameLogic.Instance.SimpleEvents;

    /// <summary>
    /// The second condition keeps the button in place while its progress plays, even if the event's
    /// icon is no longer active.
    /// </summary>
    public override bool CanShowIcon() => LogicModule.Info.IsEntryIconActive || _isUnderAnimation;

    public override void SetupViewState(GameEventAnimationInfoBase info)
    {
        // The refresh must come before the flag: once that is set, UpdateViewAdditionalElements
        // returns early and would choose no view.
        UpdateView();
        _isUnderAnimation = true;
        _enabledView?.SetupViewState(info);
    }

    /// <summary>
    /// The flag falls only when the returned sequence ends; until then refreshes leave the inner
    /// view alone.
    /// </summary>
    public override Tween UpdateViewState(GameEventAnimationInfoBase info) =>
        new Sequence().Then(_enabledView?.UpdateViewState(info)).WhenEnded(() => _isUnderAnimation = false);

    /// <summary>Shows the player where to press.</summary>
    public Tween PlayClickAnimation() => new Sequence()
        .Then(_pressedShade.FadeTo(ClickShade, ClickTime).Repeat(2, thereAndBack: true))
        .With(_button.ScaleTo(ClickScale, ClickTime).Repeat(2, thereAndBack: true))
        .At(ClickTime, static () => AudioController.Instance.PlayAudioAction(AudioActionType.ButtonClickDefault));

    /// <summary>
    /// Any screen other than the main one is reported as the final screen.
    /// </summary>
    protected override void ActionOnIconClick() => LogicModule.ShowEventRewardsDialog(
        ScreensRouter.Instance.CurrentScreen == AppScreenType.Main ? "main_screen_button" : "final_screen_button", null);

    protected override void SubscribeOnEnable()
    {
        GameSettings.OnUpdate += UpdateView;
        Localization.Instance.Controller.OnLanguageChange += UpdateView;
        LogicModule.OnRewardsHandledUiListenersUpdate += UpdateView;
        LogicModule.OnEventActivated += UpdateView;
        LogicModule.OnEventFinished += UpdateView;
        LogicModule.RegisterEventButtonEntryIconView(this);
    }

    /// <summary>
    /// Mirrors SubscribeOnEnable entry by entry; a handler left behind would go on refreshing a
    /// disabled button.
    /// </summary>
    protected override void UnsubscribeOnDisable()
    {
        GameSettings.OnUpdate -= UpdateView;
        Localization.Instance.Controller.OnLanguageChange -= UpdateView;
        LogicModule.OnRewardsHandledUiListenersUpdate -= UpdateView;
        LogicModule.OnEventActivated -= UpdateView;
        LogicModule.OnEventFinished -= UpdateView;
        LogicModule.UnregisterEventButtonEntryIconView(this);
    }

    protected override void UpdateViewAdditionalElements()
    {
        if (_isUnderAnimation)
        {
            return;
        }
        _enabledView?.SetActivity(false);
        // Without an event, or with a component type that has no view, this is null and no look is
        // shown, since the former one was turned off just before.
        _enabledView = LogicModule.Info.CurrentEventInfo is { } info ? _views.GetValueOrDefault(info.GetMainMenuButtonComponent().GetType()) : null;
        _enabledView?.SetActivity(true);
        _enabledView?.UpdateView();
    }
}
