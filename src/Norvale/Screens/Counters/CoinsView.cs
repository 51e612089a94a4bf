using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;

namespace Norvale.Screens;

/// <summary>The player's coins. The whole counter leads to the shop.</summary>
public sealed class CoinsView : Counter, ICollectItemVfxTarget
{
    private const float PulseScale = 1.3f, PulseSeconds = 0.3f;

    /// <param name="anchorPriority">Of several counters on the screen, coins fly to the one with the lowest number.</param>
    /// <param name="leadsToShop">Not in the shop itself.</param>
    public CoinsView(int anchorPriority = 0, bool leadsToShop = true) : base("coin", hasPlus: leadsToShop)
    {
        if (leadsToShop)
        {
            Clicked += OpenShop;
        }
        Traits.Add(new CollectItemVfxAnchor(PlayerItem.Coins) { Priority = anchorPriority, LandingPlace = Target, IsAlwaysThere = true });
    }

    /// <summary>Where the shop was opened, in analytics.</summary>
    public required string AnalyticParameterShopOpenSource { get; init; }

    private static CoinsData Coins => PlayerInventory.Instance.CloudPlayerData.Coins;

    public void UpdateCoinsCount() => UpdateCoinsCountToSpecificValue(Coins.CoinsCount);

    /// <summary>Before a reward has flown in, the counter still shows the old number.</summary>
    public void UpdateCoinsCountToSpecificValue(int count) => Amount.Text = Numbers.Write(count);

    public void OnItemCollected()
    {
        new Sequence()
            .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.CoinsFlyFinish))
            .Then(Amount.ScaleTo(PulseScale, PulseSeconds))
            .Then(UpdateCoinsCount)
            .Then(Amount.ScaleTo(1, PulseSeconds));
    }

    public void OnItemCollected(int count)
    {
    }

    public void CacheCurrentPanelItemCount()
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Coins.ViewsOutdated += UpdateCoinsCount;
        UpdateCoinsCount();
    }

    protected override void OnDisabled()
    {
        Coins.ViewsOutdated -= UpdateCoinsCount;
        base.OnDisabled();
    }

    private void OpenShop()
    {
        AudioController.Instance.PlayAudioAction(AudioActionType.Store);
        DialogsManager.Instance.ShowShopDialog(AnalyticParameterShopOpenSource);
        AnalyticsHelper.Shop.TrackClickOnShopButton();
    }
}
