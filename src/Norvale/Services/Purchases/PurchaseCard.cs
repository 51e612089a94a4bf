using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;

namespace Norvale.Services.Purchases;

/// <summary>Stands in a store's place: it says that no money is taken.</summary>
public sealed class PurchaseCard : OverlayCard
{
    private readonly TaskCompletionSource<bool> _done = new();

    public PurchaseCard(StoreBundleItem bundle) : base(Layers.AdBreak)
    {
        PushButton cancel = Buttons.Refusal("").Saying("Dialog.PracticeShop.Cancel");
        PushButton buy = Buttons.Wide("").Saying("Dialog.PracticeShop.Buy");
        cancel.Clicked += Close;
        buy.Clicked += () => _done.TrySetResult(true);
        Card = new DialogCard
        {
            Children =
            {
                new ShopHintsManualContainer(bundle.Containers, static _ => Theme.ContentWidth),
                new Label(Texts.Title, bundle.DescriptionPayment!.CurrentPayment!.CurrentPrice),
                new Label(Texts.Speech).Saying("Dialog.PracticeShop.Message"),
                new Label(Texts.Body).Saying("Dialog.PracticeShop.Description"),
                Buttons.Pair(cancel, buy),
            },
        };
        Card.Title.Saying("Dialog.PracticeShop.Title");
    }

    /// <summary>Whether the player agrees.</summary>
    public Task<bool> Done => _done.Task;

    /// <summary>So long may the second click of a double click on a price take.</summary>
    protected override float ReadingTime => 0.5f;

    protected override void OnBackPressed() => Close();

    private void Close() => _done.TrySetResult(false);
}
