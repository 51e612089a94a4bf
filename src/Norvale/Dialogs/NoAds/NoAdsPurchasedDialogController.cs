/*
 * Builds its whole card once in the constructor, with a button that closes it and confetti behind.
 * After a successful purchase NoAdsPromoDialogController has it shown and waits for its
 * DialogClosedCompletionSource, so closing this dialog also lets the promo count as closed.
 */
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Thanks the player for buying a game without ads.</summary>
public sealed class NoAdsPurchasedDialogController : CardDialogController
{
    public NoAdsPurchasedDialogController()
    {
        PushButton thanks = Buttons.Main("").Saying(LocalizationKeys.DialogNoAdsPurchasedThanksKey);
        thanks.Clicked += CloseDialog;
        Card = DialogCard.WithRibbon("", new Hero("no-ads"));
        Card.Title.Saying(LocalizationKeys.DialogNoAdsPurchasedTitleKey);
        Card.Add(new Label(Texts.Body).Saying(LocalizationKeys.DialogNoAdsPurchasedMessageKey), thanks);
        AddBehindCard(new Confetti());
    }

    public override string AlternativeDialogNameForAnalytic => "PurchasedNoAdsDialog";

    public override object GetKey() => DialogType.NoAdsPurchased;
}
