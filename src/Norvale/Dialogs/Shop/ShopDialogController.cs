/*
 * Opens the shop as a dialog: a ShopView below a strip with the awning, coins, sign and close
 * button. The constructor builds the nodes once. ShowDialog then fills the list, subscribes it and
 * notes the time, CloseDialog unsubscribes it and reports the time spent, and ReleasePoolItem
 * gives the entries back. Showing and closing must come in pairs, since Unsubscribe removes what
 * Subscribe added.
 */
using System.Numerics;
using Kiln;
using Norvale.GamePlacements;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Screens;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Purchases;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Dialogs;

/// <summary>The shop, under its awning.</summary>
public sealed class ShopDialogController : BaseDialogController
{
    /// <summary>
    /// Used twice: the list ends this far below the top edge and the awning reaches down just as
    /// far, so the two meet.
    /// </summary>
    private const float AwningHeight = 92;

    private readonly ShopView _shopView;
    private DateTime _dialogOpenTime;

    public ShopDialogController()
    {
        ShopSign sign = new() { Position = new Vector2(0, -52) };
        sign.Caption.Saying(LocalizationKeys.DialogShopTitleKey);
        PushButton close = Buttons.Close(64);
        close.Position = new Vector2(300, -52);
        close.Clicked += CloseDialog;
        _shopView = new ShopView { Anchor = Anchor.Fill, UpperRightOffset = new Vector2(0, -AwningHeight), FadesAsOne = true, Traits = { new DialogCardAnimation() } };
        ShowSound = AudioActionType.DialogStoreShow;
        CoverScreen();
        Add(
            _shopView,
            new Node
            {
                Anchor = new Anchor(new Vector2(0, 1), Vector2.One),
                FadesAsOne = true,
                Children =
                {
                    new Picture(new AwningArt()) { Anchor = Anchor.Fill, LowerLeftOffset = new Vector2(0, -AwningHeight) },
                    new Node
                    {
                        Anchor = Anchor.Top,
                        Children = { new CoinsView(anchorPriority: -2, leadsToShop: false) { Position = new Vector2(-228, -52), AnalyticParameterShopOpenSource = "" }, sign, close },
                    },
                },
            }.FadingIn());
    }

    public override object GetKey() => DialogType.Shop;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        _shopView.ReInit();
        _shopView.Subscribe();
        // The flag is static, so it would otherwise keep its value from an earlier visit.
        PurchasesController.IsPurchased = false;
        _dialogOpenTime = Host.Current.Clock.UtcNow;
        base.ShowDialog(onShowComplete);
    }

    public override void CloseDialog(bool withAnimation)
    {
        // Stops a repeated close before it can report the time and activate the placement again.
        if (!IsDialogOpen)
        {
            return;
        }
        _shopView.Unsubscribe();
        // The cast cuts off fractions: 89.9 seconds are stored as 89.
        Segment.Instance.Get<IntegerAttribute>(AttributeNames.ShopTime).SetValue((int)(Host.Current.Clock.UtcNow - _dialogOpenTime).TotalSeconds);
        Placements.Instance.Activate(PlacementType.ExitStore);
        base.CloseDialog(withAnimation);
    }

    public override void ReleasePoolItem()
    {
        // CloseDialog leaves the entries in place; they go back to their pool only here.
        _shopView.Clear();
        base.ReleasePoolItem();
    }
}
