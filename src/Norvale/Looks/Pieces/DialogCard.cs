using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>
/// The paper of a dialog. It arranges what is added to it by the rhythm of the game's dialogs and is as high as that needs,
/// so a dialog says what is in it and never where.
/// </summary>
public class DialogCard : Column
{
    private const float TitleHeight = 128, RibbonHeight = 88;

    /// <summary>How far the middle of something that stands on the upper edge lies above it.</summary>
    private const float HeroHeight = 150, GuideHeight = 66, GuideSize = 208;

    private readonly Picture _paper = new(Plates.Dialog) { Anchor = Anchor.Fill, Pivot = new Vector2(0.5f, 1) };
    private readonly Node _top = new() { Anchor = new Anchor(new Vector2(0, 1), Vector2.One) };

    public DialogCard(string title = "")
    {
        Size = new Vector2(Theme.DialogWidth, Free);
        (Padding, FadesAsOne) = (new Insets(52, 52, TitleHeight, 60), true);
        Title = new Label(Texts.Title, title) { Position = new Vector2(0, -74), MaxWidth = 360 };
        _top.Add(Title);
        Add(_paper, _top);
    }

    public Label Title { get; private init; }

    /// <summary>What belongs to its lower edge goes along while it unrolls.</summary>
    public Node Paper => _paper;

    /// <summary>Looks over the upper edge: "guide-happy", "guide-sad".</summary>
    public string Guide
    {
        init => PutBehind(new Picture(Assets.Icon(value, GuideSize)), GuideHeight);
    }

    /// <summary>What the dialog is about, large above it.</summary>
    public Hero? Hero
    {
        get;
        init
        {
            field = value;
            PutBehind(value!, HeroHeight);
            // Both are centred together.
            Position = new Vector2(0, -HeroHeight * 0.8f);
        }
    }

    /// <summary>Stands in the upper right corner.</summary>
    public PushButton? CloseButton
    {
        get;
        init
        {
            field = value;
            (value!.Anchor, value.Position) = (Anchor.Right, new Vector2(-84, -72));
            _top.Add(value);
        }
    }

    /// <summary>A dialog with something to give has a ribbon across its upper edge instead of a title.</summary>
    public static DialogCard WithRibbon(string title, Hero? hero = null)
    {
        Ribbon ribbon = Ribbon.ForDialog(title);
        DialogCard card = hero is null ? new DialogCard { Title = ribbon.Caption } : new DialogCard { Title = ribbon.Caption, Hero = hero };
        card.Padding = card.Padding with { Top = RibbonHeight };
        card._top.Add(ribbon);
        return card;
    }

    /// <summary>
    /// Lets the paper end below one of its parts, while those that follow have yet to come. They have their places already:
    /// nothing moves but its lower edge.
    /// </summary>
    public Tween UnrollTo(Node part)
    {
        float rest = part.LowerLeftOffset.Y + part.Anchor.Min.Y * Size.Y - Padding.Bottom;
        _paper.Art = AirmailArt.GrowingTo(Size);
        return _paper.TweenTo(TweenableLowerLeftOffset, new Vector2(0, rest), Theme.UnrollTime, Theme.UnrollEase);
    }

    protected override float SpaceBetween(Node before, Node child) => (before, child) switch
    {
        (Label, Label) => 12,
        (Label, PushButton) => 38,
        (Label, Row row) when row.Children.FirstOrDefault() is PushButton => 38,
        (Label, _) => 26,
        (PushButton, PushButton) => 24,
        _ => 32,
    };

    private void PutBehind(Node node, float height)
    {
        Node behind = new() { Anchor = _top.Anchor, Children = { node } };
        node.Position = new Vector2(0, height);
        Add(behind);
        behind.SiblingIndex = 0;
    }
}
