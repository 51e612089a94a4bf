using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>One of several to choose from, or a word to look up: text on the left, an icon on the right.</summary>
public class ChoiceButton : PushButton
{
    private readonly Picture _mark;
    private readonly bool _hasIcon;

    /// <param name="icon">What a press does: "search". Without one, the chosen one shows a tick.</param>
    public ChoiceButton(string text, string? icon = null) : base(Tone.Paper, new Vector2(252, 72), Theme.SmallRadius, 6)
    {
        Text = new Label(Texts.Small, text) { Anchor = Anchor.Fill, Alignment = new Vector2(0, 0.5f), Margins = new Insets(24, icon is null ? 45 : 60, 0, 0) };
        _mark = new Picture(Assets.Icon(icon ?? "tick", icon is null ? 34 : 30))
        {
            Anchor = Anchor.Right,
            Position = new Vector2(icon is null ? -27 : -32, 0),
            Alpha = icon is null ? 1 : 0.55f,
            Active = icon is not null,
        };
        Front.Add(Text, _mark);
        _hasIcon = icon is not null;
    }

    public Label Text { get; }

    public bool IsChosen
    {
        get;
        set
        {
            field = value;
            Tone = value ? Tone.Sea : Tone.Paper;
            Text.Color = Tone.Text;
            _mark.Active = value || _hasIcon;
        }
    }
}
