using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>A hint on its card: with how many the player has, or with what the next one costs.</summary>
public class HintButton : PushButton
{
    private readonly Pill _count = Pills.Count("");
    private readonly Pill _price = Pills.Chip("", "coin");
    private bool _hasPrice;

    public HintButton(string icon) : base(Tone.Paper, new Vector2(96), Theme.CardRadius, 6)
    {
        Icon = new Picture(Assets.Icon(icon, 68));
        (_count.Anchor, _count.Position) = (Anchor.TopRight, new Vector2(-10, -10));
        (_price.Anchor, _price.Position) = (Anchor.Bottom, new Vector2(0, -4));
        Front.Add(_count);
        Add(_price);
        ShowPrice("");
    }

    public void ShowCount(int count)
    {
        _count.Caption.Text = $"{count}";
        _hasPrice = false;
        ShowState();
    }

    public void ShowPrice(string price)
    {
        _price.Caption.Text = price;
        _hasPrice = true;
        ShowState();
    }

    protected override void ShowState()
    {
        base.ShowState();
        bool isOff = IsOff || IsLocked;
        _count.Active = !_hasPrice && !isOff;
        _price.Active = _hasPrice && !isOff;
        // The chip covers the lower edge: the icon makes room for it.
        Content.Padding = _price.Active ? new Insets(0, 0, 0, 14) : default;
        Icon?.Size = new Vector2(_price.Active ? 60 : 68);
    }
}
