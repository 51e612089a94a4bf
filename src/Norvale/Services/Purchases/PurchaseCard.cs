using Kiln;
using Norvale.Dialogs.Offers;
using Norvale.Looks;
using Norvale.Modules.Animations;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;

namespace Norvale.Services.Purchases;

/// <summary>Stands in a store's place: it says that no money is taken.</summary>
public sealed class PurchaseCard : Node
{
    private readonly TaskCompletionSource<bool> _done = new();
    private readonly DialogCard _card;

    public PurchaseCard(StoreBundleItem bundle)
    {
        (Anchor, Layer) = (Anchor.Fill, Layers.AdBreak);
        PushButton cancel = Buttons.Refusal("").Saying("Dialog.PracticeShop.Cancel");
        PushButton buy = Buttons.Wide("").Saying("Dialog.PracticeShop.Buy");
        cancel.Clicked += Cancel;
        buy.Clicked += () => _done.TrySetResult(true);
        _card = new DialogCard
        {
            Children =
            {
                new ShopHintsManualContainer(bundle.Containers, Theme.ContentWidth),
                new Label(Texts.Title, bundle.DescriptionPayment!.CurrentPayment!.CurrentPrice),
                new Label(Texts.Speech).Saying("Dialog.PracticeShop.Message"),
                new Label(Texts.Body).Saying("Dialog.PracticeShop.Description"),
                Buttons.Pair(cancel, buy),
            },
        };
        _card.Title.Saying("Dialog.PracticeShop.Title");
        Add(new Scrim(), _card);
    }

    /// <summary>Whether the player agrees.</summary>
    public Task<bool> Done => _done.Task;

    protected override void OnEnabled()
    {
        Host.Current.Keyboard.BackPressed += Cancel;
        DialogCardAnimation popUp = new();
        _card.Add(popUp);
        popUp.OnStartAnimation();
        popUp.GetTweenAnimation();
    }

    protected override void OnDisabled() => Host.Current.Keyboard.BackPressed -= Cancel;

    private void Cancel() => _done.TrySetResult(false);
}
