using System.Numerics;
using Kiln;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>For an entry whose sticker never changes, whatever it sells.</summary>
public class ShopSticker : Node
{
    public virtual void ReInit(StoreBundleItem bundle)
    {
    }
}

/// <summary>A picture of an entry, and how far it reaches over the edges.</summary>
public sealed record ShopItemSetting(Art? Sprite, Vector2 Position, Vector2 OffSetTopBottom);

/// <summary>A sticker, and how it writes.</summary>
public sealed record ShopStickerSetting(Art? Sprite, TextStyle StickerTextMaterial);
