using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Time;

namespace Norvale.Dialogs;

/// <summary>Counts down the time that is left for the long-term offer.</summary>
public sealed class OfferTimer : Pill
{
    private readonly TimersCombinator _timersCombinator;

    private OfferTimer(TextStyle style, float height, float side, float iconSize)
        : base(Plates.InkPill, style with { Color = Theme.White, HasEvenDigits = true }, "", height, side, "clock", iconSize)
    {
        _timersCombinator = TimersCombinator.ForOffer(Caption, this);
        _timersCombinator.Anchor = Anchor.Fill;
        Add(_timersCombinator);
    }

    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    /// <summary>Below a title.</summary>
    public static OfferTimer Large() => new(Texts.Small, 52, 26, 38);

    /// <summary>On a card.</summary>
    public static OfferTimer Small() => new(Texts.Chip, 36, 14, 28);

    /// <summary>Below a price.</summary>
    public static OfferTimer Flat() => new(Texts.Chip, 29, 14, 24);

    /// <summary>Hides it when no offer runs.</summary>
    public void Play()
    {
        Active = Offers.CurrentActivatedOfferTimer is not null;
        if (Offers.CurrentActivatedOfferTimer is { } timer)
        {
            _timersCombinator.Initialize(timer, play: true);
            _timersCombinator.Play = true; // it may be the same timer as before, stopped by a purchase
        }
    }

    /// <summary>After a purchase, the time stands still while the offer disappears.</summary>
    public void Stop() => _timersCombinator.Play = false;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Offers.OnActivatedOfferTimerEnd += Hide;
    }

    protected override void OnDisabled()
    {
        Offers.OnActivatedOfferTimerEnd -= Hide;
        base.OnDisabled();
    }

    private void Hide()
    {
        if (_timersCombinator.Play)
        {
            Active = false;
        }
    }
}
