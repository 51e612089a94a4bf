using System.Numerics;
using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using Norvale.Services.Network;

namespace Norvale.Services.Ads;

/// <summary>
/// Offers something for watching an ad. It looks switched off while there is none, and then says why when it is pressed.
/// Whoever grants the reward is its <see cref="RewardedCallback"/>.
/// </summary>
public class RewardedButton : PushButton
{
    private const float FadeTime = 0.3f;

    /// <summary>In seconds, and longer than most ads. If nobody has told by then how it ended, perhaps nobody will.</summary>
    private const float Patience = 120;

    /// <summary>The button that has begun the latest ad, until that is over.</summary>
    private static readonly HostLocal<RewardedButton?> Beginner = new();

    /// <summary>The face that it had before, fading.</summary>
    private readonly Picture _formerFace = new() { Anchor = Anchor.Fill, Active = false };

    /// <summary>The wide version for dialogs.</summary>
    public RewardedButton(Placement placement, string text = "")
        : this(placement, Tone.Sun, new Vector2(Theme.ContentWidth, Buttons.WideHeight), Theme.WideRadius, 8)
    {
        Content.Spacing = 12;
        Icon = new Picture(Assets.Icon("video", 56));
        Caption = new Label(Texts.Row, text);
    }

    /// <summary>Any other shape, like for <see cref="PushButton"/>.</summary>
    public RewardedButton(Placement placement, Tone tone, Vector2 size, float? radius, float edgeHeight) : base(tone, size, radius, edgeHeight)
    {
        Placement = placement;
        Add(_formerFace);
        _formerFace.SiblingIndex = 0;
    }

    private Routine? _patience;

    /// <summary>Raised after a press; true if an ad starts.</summary>
    public event Action<bool>? OnClickResultEvent;

    /// <summary>
    /// An ad of its placement is over; true when it was watched to its end. False also when nobody has told for long: a success
    /// may still follow.
    /// </summary>
    public event Action<bool>? OnRewardedFinishCallback;

    public IRewardedCallback? RewardedCallback { get; set; }

    public Placement Placement { get; private set; }

    public IAdPlacement AdPlacement =>
        AdsManager.Instance.GetPlacement(Placement.ToString()) ?? throw new InvalidOperationException($"{Placement} is no placement for ads.");

    /// <summary>For many buttons that share a placement. Otherwise each hears how every ad of its placement ends.</summary>
    protected virtual bool HearsOnlyOwnAds => false;

    /// <summary>Whether an ad is ready.</summary>
    public bool IsEnable { get; private set; }

    public bool IsAvailableRewarded => AdPlacement.CanShow;

    /// <summary>Whether the reward is available now, with or without an ad.</summary>
    public virtual bool IsUseAvailable => true;

    public virtual bool IsAvailableNow(bool adsReady) => adsReady && IsAvailableRewarded && IsUseAvailable && NetworkSystem.IsInternetAvailable;

    public override void Click()
    {
        if (IsInteractable)
        {
            base.Click();
            OnRewardedClick();
        }
    }

    /// <summary>True if an ad starts.</summary>
    public bool OnClickResult()
    {
        AnalyticsHelper.Ads.TrackRewardedButtonClick(AdPlacement);
        bool isStarted = ShowRewarded();
        OnClickResultEvent?.Invoke(isStarted);
        return isStarted;
    }

    /// <summary>True if an ad starts. Otherwise the player is told why not.</summary>
    public bool ShowRewarded()
    {
        if (!NetworkSystem.IsInternetAvailable)
        {
            ShowNoInternetNotify();
            return false;
        }
        if (!IsEnable)
        {
            ShowNoAdsNotify();
            return false;
        }
        IsInteractable = false;
        Beginner.Value = this;
        _patience = this.Later(Patience, StopWaiting);
        ShowAds();
        return true;
    }

    public void ChangePlacement(Placement placement)
    {
        if (IsLive)
        {
            Ignore(AdPlacement);
        }
        Placement = placement;
        if (IsLive)
        {
            ListenTo(AdPlacement);
        }
    }

    public void UpdateState() => UpdateState(adsReady: true);

    public void UpdateState(bool adsReady)
    {
        IsEnable = IsAvailableNow(adsReady);
        ChangeState(IsEnable);
    }

    /// <summary>Call it when the button comes into view.</summary>
    public void CallAnalyticShowEvent()
    {
        if (ScreensRouter.Instance.IsScreenReady)
        {
            AnalyticsHelper.Ads.TrackRewardedButtonShow(AdPlacement);
        }
    }

    public virtual void RewardCallbackOnClick(bool isSuccess, bool isRewarded) => RewardedCallback?.RewardCallback(isSuccess, isRewarded);

    public virtual void ChangeState(bool isLoaded)
    {
        if (LooksOff != isLoaded)
        {
            return;
        }
        (_formerFace.Art, _formerFace.Alpha, _formerFace.Active) = (CurrentFace, 1, true);
        LooksOff = !isLoaded;
        _formerFace.KillTweens();
        _formerFace.FadeTo(0, FadeTime).Completed = () => _formerFace.Active = false;
    }

    public virtual void ChangeStateWithoutAnimation() => (LooksOff, _formerFace.Active) = (!IsEnable, false);

    protected virtual void ShowAds() => AdsManager.Instance.Rewarded?.Show(AdPlacement);

    protected virtual void ShowNoAdsNotify() => DialogsHelper.Notification.Show(LocalizationKeys.InfoRewardedNotAvailableKey);

    protected virtual void ShowNoInternetNotify() => DialogsHelper.Notification.NoInternetConnection();

    protected virtual void TrackChange(AdStates state) => AnalyticsHelper.Ads.TrackRewardedButtonChange(AdPlacement, state);

    /// <summary>After its listeners have heard of the click.</summary>
    protected virtual void OnRewardedClick() => OnClickResult();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        IsInteractable = true;
        IsEnable = IsAvailableNow(adsReady: true);
        ChangeStateWithoutAnimation();
        ListenTo(AdPlacement);
        NetworkSystem.Instance.NetworkReachabilityChanged += UpdateState;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Ignore(AdPlacement);
        NetworkSystem.Instance.NetworkReachabilityChanged -= UpdateState;
    }

    private void ListenTo(IAdPlacement placement)
    {
        placement.OnResult += AdsCallback;
        placement.OnState += ChangeCallback;
    }

    private void Ignore(IAdPlacement placement)
    {
        placement.OnResult -= AdsCallback;
        placement.OnState -= ChangeCallback;
    }

    private void ChangeCallback(AdStates state)
    {
        if (state == AdStates.Ready)
        {
            IsInteractable = true;
        }
        TrackChange(state);
        UpdateState(adsReady: state == AdStates.Ready);
    }

    private void StopWaiting()
    {
        IsInteractable = true;
        OnRewardedFinishCallback?.Invoke(false);
    }

    private void AdsCallback(AdResults result)
    {
        bool isSuccess = result == AdResults.Success;
        IsInteractable = true;
        _patience?.Stop();
        bool isOwn = Beginner.Value == this;
        if (isOwn)
        {
            Beginner.Value = null;
        }
        else if (HearsOnlyOwnAds)
        {
            return;
        }
        RewardCallbackOnClick(isSuccess, isRewarded: true);
        OnRewardedFinishCallback?.Invoke(isSuccess);
    }
}
