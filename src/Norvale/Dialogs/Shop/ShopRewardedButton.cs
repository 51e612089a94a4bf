using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Ads;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Pays for a bundle with one ad or several. How many were watched is remembered for each bundle.</summary>
public sealed class ShopRewardedButton : RewardedButton
{
    /// <summary>
    /// The bundle that the ad is for. Every button of the shop hears about every ad, and the one that was pressed may have been
    /// replaced meanwhile.
    /// </summary>
    private static readonly HostLocal<string?> CurrentItemId = new();

    private readonly ScaleAnimation _pulse = new() { ScaleMultiplier = new Vector2(1.12f), Duration = 0.18f, Loops = 2 };
    private readonly string _id;
    private readonly int _rewardedCount;
    private readonly string _textKey = LocalizationKeys.DialogShopOfferRewardedGetKey;

    public ShopRewardedButton(StoreBundleItem storeBundleItem, Vector2 size) : base(Placement.RewardedShop, Tone.Sun, size, Theme.SmallRadius, 6)
    {
        (_id, _rewardedCount) = Read(storeBundleItem);
        (Content.Spacing, Content.Padding) = (6, new Insets(10, 4));
        Icon = new Picture(Assets.Icon("video", 38));
        Caption = new Label(Texts.Small);
        Traits.Add(_pulse);
        SetText();
    }

    /// <summary>The wide version for dialogs.</summary>
    /// <param name="storeBundleItem">What the ads pay for.</param>
    /// <param name="textKey">The key of a text that takes the number of watched ads.</param>
    public ShopRewardedButton(StoreBundleItem storeBundleItem, string textKey) : base(Placement.RewardedShop)
    {
        ((_id, _rewardedCount), _textKey) = (Read(storeBundleItem), textKey);
        Traits.Add(_pulse);
        SetText();
    }

    /// <summary>The bundle has just been paid for.</summary>
    public bool IsComplete => AllShows >= 1 && CurrentShows == 0;

    /// <summary>How many of its ads were watched since it was last paid for.</summary>
    public int CurrentShows => AllShows % _rewardedCount;

    public int RewardedCountNeedToShow => _rewardedCount - CurrentShows;

    /// <summary>A single ad needs no counting.</summary>
    public bool HideRewardedCountIfNeedOne { get; init; } = true;

    public bool HaveAnyTextInKey => _textKey.Length > 0;

    /// <summary>The last ad was watched to its end.</summary>
    public bool LastRewardedIsSuccessWatched { get; private set; }

    public string PrefsDataKey => $"shop_{_id}_rw_shows";

    public int AllShows => DataServices.Local.GetInt(PrefsDataKey);

    public override void RewardCallbackOnClick(bool isSuccess, bool isRewarded)
    {
        bool isMine = isSuccess && CurrentItemId.Value == _id;
        if (isMine || !isSuccess)
        {
            CurrentItemId.Value = null;
        }
        LastRewardedIsSuccessWatched = isMine;
        if (isMine)
        {
            IncrementShows();
            _pulse.Play();
            (AdPlacement as RewardedShop)?.TrackShow(_id);
        }
        base.RewardCallbackOnClick(isMine && IsComplete, isRewarded);
    }

    public void IncrementShows()
    {
        DataServices.Local.SetInt(PrefsDataKey, CurrentShows + 1);
        SetText();
    }

    protected override void OnRewardedClick()
    {
        // Noted before, for the answer may come within the click: a refused ad must not count for the next one.
        CurrentItemId.Value = _id;
        if (!OnClickResult())
        {
            CurrentItemId.Value = null;
        }
    }

    private static (string Id, int RewardedCount) Read(StoreBundleItem bundle) =>
        (bundle.Id ?? "", bundle.DescriptionPayment!.RewardedPayment!.RewardedCount);

    private void SetText()
    {
        string progress = $"{CurrentShows}/{_rewardedCount}";
        Caption!.Text = HaveAnyTextInKey
            ? Localization.Instance.Controller.GetFormatted(_textKey, HideRewardedCountIfNeedOne && _rewardedCount == 1 ? "" : $" {progress}")
            : progress;
    }
}
