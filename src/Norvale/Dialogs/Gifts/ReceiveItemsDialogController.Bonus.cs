using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

// Some items are locked until the player pays for them.
public partial class ReceiveItemsDialogController
{
    private readonly PushButton _purchaseButton = Buttons.Wide("", Tone.Sea);
    private ShopRewardedButton? _rewardedButton;
    private StoreBundleItem? _purchaseInformation;
    private bool _bonusProcessed;

    private bool NeedPurchaseButton => _purchaseInformation?.ItsPurchase == true;

    private bool HasLockedItems => ReceiveItems.Exists(static item => item.IsLocked);

    /// <summary>The ads for the locked items were watched.</summary>
    public void RewardCallback(bool isSuccess, bool fromRewarded)
    {
        if (isSuccess)
        {
            ProcessBonus();
        }
    }

    private void SetUpBonusButtons(Placement rewardedPlacement)
    {
        _rewardedButton?.Destroy();
        _rewardedButton = null;
        bool hasBonus = HasLockedItems && _purchaseInformation is not null;
        if (NeedPurchaseButton)
        {
            string text = Localization.Instance.Controller.Get(LocalizationKeys.DialogReceiveItemsButtonIapKey);
            _purchaseButton.Caption!.Text = $"{text}\n{_purchaseInformation!.DescriptionPayment!.CurrentPayment!.CurrentPrice}";
        }
        else if (_purchaseInformation?.DescriptionPayment?.RewardedPayment is { RewardedCount: > 0 })
        {
            _rewardedButton = new ShopRewardedButton(_purchaseInformation, LocalizationKeys.DialogReceiveItemsButtonRewardedKey)
            {
                RewardedCallback = this,
            };
            _rewardedButton.ChangePlacement(rewardedPlacement);
            _controls.Add(_rewardedButton);
            _rewardedButton.SiblingIndex = 0;
        }
        // Buttons come and go in it, and the card must not jump.
        _controls.Size = new Vector2(Theme.ContentWidth, _openButton.Size.Y + (hasBonus ? _controls.Spacing + _purchaseButton.Size.Y : 0));
    }

    /// <summary>Only once per showing, however often the player pays.</summary>
    private void ProcessBonus()
    {
        if (!_bonusProcessed)
        {
            _bonusProcessed = true;
            _receiveItemViews.ForEach(static view => view.Unlock());
            UpdateControlButtons();
        }
    }

    private void OnBonusBuy()
    {
        StoreBundleItem bought = _purchaseInformation!;
        PurchasesHelper.BuyProductId(bought, new PurchasesCallback(BeforeAwarding, null, AfterAwarding), AudioActionType.ChaptersClick);

        void BeforeAwarding(bool isSuccess)
        {
            // The store may answer when this gift is gone, or when there is another one in its place.
            if (isSuccess && IsLive && bought == _purchaseInformation)
            {
                ProcessBonus();
            }
        }

        // Everything flies together when the player takes it.
        static void AfterAwarding(bool isSuccess, Tween? rewardAnimation) => rewardAnimation?.Kill();
    }
}
