using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>Leads to a feature. A chip on its lower edge shows a word or a time, a badge how much is waiting there.</summary>
public class EntryCard : PushButton
{
    private readonly Pill _count = Pills.Count("");

    public EntryCard(string icon) : this(Assets.Icon(icon, 72))
    {
    }

    public EntryCard(Art icon) : base(Tone.Paper, new Vector2(104), Theme.WideRadius, 6)
    {
        Icon = new Picture(icon);
        Content.Padding = default;
        (_count.Anchor, _count.Position, _count.Active) = (Anchor.TopRight, new Vector2(-12, -10), false);
        Front.Add(_count);
    }

    /// <summary>One at a time: the icon makes room for it.</summary>
    public Node? Chip
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }
            field?.Active = false;
            field = value;
            Content.Padding = value is null ? default : new Insets(0, 0, 0, 14);
            if (value is not null)
            {
                (value.Anchor, value.Position, value.Active) = (Anchor.Bottom, new Vector2(0, -4), true);
                Add(value);
            }
        }
    }

    /// <summary>Hides the badge at 0.</summary>
    public void ShowCount(int count)
    {
        _count.Active = count > 0;
        _count.Caption.Text = $"{count}";
    }
}
