using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules.Vfx;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

/// <summary>The place of an item. What it is shows when it has come out.</summary>
public sealed class ReceiveItemView : Picture
{
    private const float ShowTime = 0.3f;

    private readonly ReceiveItemInfo _receiveItemInfo;
    private readonly RewardCell _content;
    private readonly Label _unknown = new(Texts.Main, "?") { Color = Theme.SoftInk };

    /// <param name="item">Comes out.</param>
    /// <param name="count">Of all items that do.</param>
    public ReceiveItemView(ReceiveItemInfo item, int count) : base(Plates.Inset)
    {
        _receiveItemInfo = item;
        _content = MakeCell(item.ItemInfo.Type, count, string.Create(CultureInfo.InvariantCulture, $"+{item.ItemInfo.Amount}"));
        (_content.IsLocked, _content.Alpha) = (item.IsLocked, 0);
        Size = _content.Size;
        Add(_unknown, _content);
    }

    public static RewardCell MakeCell(PlayerItem item, int count, string amount) =>
        RewardCell.OneOf(count, GameSettingsService.Get.PlayerItemsMap[item].IconName, amount);

    /// <summary>Out of the container and into its place.</summary>
    public Tween PlayShowAnimation(Node sourceAnchor) => new Sequence()
        .Then(() =>
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.StarBoxEventBoxItemFly);
            (_content.WorldPosition, _content.Scale) = (sourceAnchor.WorldPosition, Vector2.Zero);
        })
        .Then(_content.MoveTo(Vector2.Zero, ShowTime))
        .With(_content.FadeTo(1, ShowTime))
        .With(_content.ScaleTo(1, ShowTime))
        .Then(() => _unknown.Active = false);

    public void Unlock()
    {
        if (_receiveItemInfo.IsLocked)
        {
            _receiveItemInfo.IsLocked = false;
            _content.Unlock();
        }
    }

    /// <summary>Its flight to the player; null while it is locked.</summary>
    /// <param name="oneItem">Nothing else comes with it, so it may be heard.</param>
    public Tween? CollectItem(bool oneItem) => _receiveItemInfo.IsLocked
        ? null
        : CollectItemsVfxManager.Instance.Show(_receiveItemInfo.ItemInfo.Type, _content.Icon.WorldPosition, _receiveItemInfo.ItemInfo.Amount, oneItem);
}
