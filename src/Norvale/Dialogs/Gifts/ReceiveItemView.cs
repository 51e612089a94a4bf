using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

/// <summary>The place of an item: a question mark until the item has come out.</summary>
public sealed class ReceiveItemView : Picture
{
    private const float ShowTime = 0.3f;

    private readonly ReceiveItemInfo _receiveItemInfo;
    private readonly RewardCell _content;
    private readonly Label _unknown = new(Texts.Main, "?") { Color = Theme.SoftInk };

    /// <param name="item">The item that comes out.</param>
    /// <param name="count">How many items come out in all.</param>
    public ReceiveItemView(ReceiveItemInfo item, int count) : base(Plates.Inset)
    {
        _receiveItemInfo = item;
        _content = MakeCell(item.ItemInfo.Type, count, string.Create(CultureInfo.InvariantCulture, $"+{item.ItemInfo.Amount}"));
        (_content.IsLocked, _content.Alpha) = (item.IsLocked, 0);
        Size = _content.Size;
        Add(_unknown, _content);
    }

    public static RewardCell MakeCell(PlayerItem item, int count, string amount) =>
        RewardCell.OneOf(count, GetRewardImage(item), amount);

    /// <summary>The name of an item's icon.</summary>
    public static string GetRewardImage(PlayerItem item) => GameSettingsService.Get.PlayerItemsMap[item].IconName;

    /// <summary>The item flies out of the container into its place.</summary>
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

    /// <summary>The item's flight to its counter; null while it is locked.</summary>
    /// <param name="oneItem">Whether it comes alone, and so may have a sound of its own.</param>
    public Tween? CollectItem(bool oneItem) => _receiveItemInfo.IsLocked
        ? null
        : CollectItemsVfxManager.Instance.Show(_receiveItemInfo.ItemInfo.Type, _content.Icon.WorldPosition, _receiveItemInfo.ItemInfo.Amount, oneItem);
}
