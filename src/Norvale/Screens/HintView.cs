/*
 * Shows one hint as a button and reports clicks on it. While enabled it follows HintsCountChanged,
 * and UpdateViews draws either the count or, at zero, the price. A click spends nothing here: it
 * only raises Use with the item and then EventClick.
 */
using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>The button of one hint: how many the player has, or what one costs. A hint that is still locked does not show.</summary>
public sealed class HintView : Node, IEventClick
{
    private readonly HintButton _contentView;

    public HintView(PlayerItem playerItem, string icon)
    {
        PlayerItem = playerItem;
        Size = new Vector2(96);
        Add(_contentView = new HintButton(icon));
        _contentView.Clicked += OnClick;
    }

    public event Action? EventClick;

    public event Action<PlayerItem>? Use;

    public PlayerItem PlayerItem { get; }

    public bool IsUnlocked => Hints.IsHintUnlocked(PlayerItem);

    private static HintsData Hints => PlayerInventory.Instance.CloudPlayerData.Hints;

    /// <summary>
    /// Reads everything afresh, so it can be called at any time.
    /// </summary>
    public void UpdateViews()
    {
        bool isUnlocked = IsUnlocked;
        _contentView.Active = isUnlocked;
        if (isUnlocked && !Hints.IsHintCountValueInitialized(PlayerItem))
        {
            // Returns right after, because the nested call has already drawn the new count.
            Hints.InitHintCountValue(PlayerItem); // which calls this again
            return;
        }
        int count = Hints.HintCount(PlayerItem);
        if (count > 0)
        {
            _contentView.ShowCount(count);
        }
        else
        {
            // A hint without settings shows the price 0.
            int price = GameSettings.Instance.HintsSettings.GetHintSettings(PlayerItem)?.HintPrice ?? 0;
            _contentView.ShowPrice(price.ToString(CultureInfo.InvariantCulture));
        }
    }

    protected override void OnEnabled()
    {
        // Changes made while the view was disabled were not heard, hence the refresh after
        // subscribing.
        Hints.HintsCountChanged += UpdateViews;
        UpdateViews();
    }

    protected override void OnDisabled() => Hints.HintsCountChanged -= UpdateViews;

    private void OnClick()
    {
        // A click on a locked hint raises neither event.
        if (IsUnlocked)
        {
            Use?.Invoke(PlayerItem);
            EventClick?.Invoke();
        }
    }
}
