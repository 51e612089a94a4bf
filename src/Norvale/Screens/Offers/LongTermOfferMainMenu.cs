/*
 * Shows an entry card for the active sale offer, with a countdown chip and a sticker that the
 * offer can word itself. Settings, language, offer activation and the end of the offer's timer all
 * lead to the inherited UpdateView. UpdateViewAdditionalElements then takes timer, icon and
 * sticker text from the current offer, with a fallback for what the offer leaves out.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;
using Norvale.Services.Time;

namespace Norvale.Screens;

/// <summary>The offer that runs for some days, and how long it still does.</summary>
public sealed class LongTermOfferMainMenu : BaseEntryIconView
{
    private readonly EntryCard _card = new("gift-closed");
    private readonly Pill _timer = Pills.Chip(new Label(Texts.Chip with { HasEvenDigits = true }));
    private readonly Sticker _sticker = new("") { Anchor = Anchor.TopLeft, Position = new Vector2(-6, 4) };
    private readonly TimersCombinator _timersCombinator;
    /// <summary>
    /// The art the card was built with. An offer may replace the icon, so this is what brings the
    /// usual one back when the next offer has none.
    /// </summary>
    private readonly Art? _standardIcon;

    public LongTermOfferMainMenu()
    {
        Button = _card;
        (_card.Chip, _standardIcon) = (_timer, _card.Icon!.KeepSize().Art);
        _card.Front.Add(_sticker);
        Add(_timersCombinator = TimersCombinator.ForOffer(_timer.Caption, _timer));
    }

    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    public override bool CanShowIcon() => Offers.OfferSaleIsActive;

    protected override void ActionOnIconClick()
    {
        // The offer may be gone by the time of the click; then there is neither dialog nor sound.
        if (Offers.CurrentActivatedOffer is { } offer)
        {
            DialogsManager.Instance.ShowPlacementSaleDialog(offer, "", "");
            AudioController.Instance.PlayAudioAction(AudioActionType.SpecialOfferClick);
        }
    }

    protected override void SubscribeOnEnable()
    {
        GameSettings.OnUpdate += UpdateView;
        Localization.Instance.Controller.OnLanguageChange += UpdateView;
        Offers.OnLongTermOfferActivation += OnLongTermOfferActivation;
        Offers.OnActivatedOfferTimerEnd += UpdateView;
    }

    protected override void UnsubscribeOnDisable()
    {
        GameSettings.OnUpdate -= UpdateView;
        Localization.Instance.Controller.OnLanguageChange -= UpdateView;
        Offers.OnLongTermOfferActivation -= OnLongTermOfferActivation;
        Offers.OnActivatedOfferTimerEnd -= UpdateView;
    }

    protected override void UpdateViewAdditionalElements()
    {
        if (Offers.CurrentActivatedOfferTimer is { } timer)
        {
            _timersCombinator.Initialize(timer, play: true);
        }
        // Without an offer, or without a sticker entry in it, this is null: the icon falls back to
        // the standard art and the empty text hides the sticker.
        ViewElement? look = Offers.CurrentActivatedOffer?.ViewElements.GetValueOrDefault(ViewElementKeys.MainMenuSticker);
        _card.Icon!.Art = look?.Icon?.Value ?? _standardIcon;
        _sticker.Caption.Text = look?.Text.GetCurrentLanguageText(canReturnDefault: true) ?? "";
        _sticker.Active = _sticker.Caption.Text.Length > 0;
    }

    /// <summary>
    /// Drops the argument to fit the event. Being a named method, it can also be unsubscribed.
    /// </summary>
    private void OnLongTermOfferActivation(SaleOffersSet offer) => UpdateView();
}
