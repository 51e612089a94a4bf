using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>What the player gets: an icon with its amount, on a field inside the paper.</summary>
public class RewardCell : Picture
{
    private readonly Picture _lock = new(Assets.Icon("lock", 52)) { Anchor = Anchor.TopRight, Position = new Vector2(-26, -26), Active = false };

    private RewardCell(Vector2 size, string icon, float iconSize, Label amount, LinearGroup content) : base(Plates.Inset)
    {
        Size = size;
        Icon = new Picture(Assets.Icon(icon, iconSize));
        Amount = amount;
        content.Anchor = Anchor.Fill;
        content.Add(Icon, Amount);
        Add(content, _lock);
    }

    public Picture Icon { get; }

    public Label Amount { get; }

    /// <summary>It is there, but must be earned first.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            Icon.Alpha = value ? 0.45f : 1;
            Amount.Color = value ? Theme.OffText : Theme.Ink;
            _lock.Active = value;
        }
    }

    /// <summary>The player has earned it: the lock bursts open.</summary>
    public Tween Unlock()
    {
        const float Seconds = 0.3f;
        Amount.Color = Theme.Ink;
        return new Sequence()
            .Then(Icon.FadeTo(1, Seconds))
            .With(_lock.FadeTo(0, Seconds))
            .With(_lock.ScaleTo(2, Seconds))
            .WhenEnded(() => (_lock.Alpha, _lock.Scale, IsLocked) = (1, Vector2.One, false));
    }

    /// <summary>One of three in a row.</summary>
    public static RewardCell Tall(string icon, string amount) =>
        new(new Vector2(160), icon, 88, new Label(Texts.Row, amount), new Column { Spacing = 8, Padding = new Insets(8, 0) });

    /// <summary>Alone, or one of two: then with half the width.</summary>
    public static RewardCell Wide(string icon, string amount, float width = Theme.ContentWidth) =>
        new(new Vector2(width, 112), icon, 84, new Label(Texts.Title, amount), new Row { Spacing = 14, Padding = new Insets(12, 0) });

    /// <summary>One of five in an offer.</summary>
    public static RewardCell Small(string icon, string amount) =>
        new(new Vector2(112, 106), icon, 62, new Label(Texts.Small, amount), new Column { Spacing = 2, Padding = new Insets(4, 0) });

    /// <summary>The same for what cannot be counted: its words may need two lines.</summary>
    public static RewardCell SmallWithWords(string icon, string words) =>
        new(new Vector2(112, 106), icon, 46, new Label(Texts.Chip with { Color = Theme.Ink, LineHeight = 1 }, words), new Column { Spacing = 2, Padding = new Insets(4, 0) });

    /// <summary>As many as there are, in the form that fits their number.</summary>
    public static Row Line(params ReadOnlySpan<(string Icon, string Amount)> rewards)
    {
        Row line = new() { Spacing = rewards.Length == 2 ? 24 : 20 };
        foreach ((string icon, string amount) in rewards)
        {
            line.Add(OneOf(rewards.Length, icon, amount));
        }
        return line;
    }

    /// <summary>The size for one of several in a line. More than four need a second line.</summary>
    public static RewardCell OneOf(int count, string icon, string amount) => count switch
    {
        1 => Wide(icon, amount),
        2 => Wide(icon, amount, 248),
        3 => Tall(icon, amount),
        _ => Small(icon, amount),
    };
}
