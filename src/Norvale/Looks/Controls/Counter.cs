using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>How much of something the player has. With a plus, the whole of it leads to where there is more.</summary>
public class Counter : PushButton
{
    private const float Height = 60;

    public Counter(string icon, bool hasPlus) : base(Tone.Paper, new Vector2(hasPlus ? 216 : 184, Height), null, 6)
    {
        TakesInput = hasPlus ? null : false;
        Target = new Picture(Assets.Icon(icon, Height - 10)) { Anchor = Anchor.Left, Position = new Vector2(Height / 2 + 1, -1) };
        Amount = new Label(Texts.Small, "0")
        {
            Anchor = Anchor.Fill,
            LowerLeftOffset = new Vector2(Height + 2, 0),
            UpperRightOffset = new Vector2(hasPlus ? 6 - Height : -20, 0),
        };
        Front.Add(Target, Amount);
        if (hasPlus)
        {
            Front.Add(new Picture(Plates.Plus)
            {
                Size = new Vector2(44),
                Anchor = Anchor.Right,
                Position = new Vector2(-30, -1),
                Children = { new Picture(Assets.Icon("plus", 24, Theme.White)) { Position = new Vector2(0, 2) } },
            });
        }
    }

    public Label Amount { get; }

    /// <summary>Where more of it flies to.</summary>
    public Picture Target { get; }

    /// <summary>Something has arrived.</summary>
    public Sequence Pulse() => this.Pop(Theme.ArrivalPulse);
}
