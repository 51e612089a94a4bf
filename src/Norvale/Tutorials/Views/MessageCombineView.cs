/*
 * Shows the tutorial's text in a speech bubble and decides where it stands. Place tries the
 * element's own rect if the setting asks for that, then the first listed orientation with a
 * registered static rect, and last a side of the element. ReInit fills the bubble before it places
 * it, because the bubble's size decides which side has room.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>What the guide has to say. A button that is listed before it stands in its bubble.</summary>
public sealed class MessageCombineView : CombineView
{
    private const float Gap = 12;

    private readonly SpeechBubble _bubble = new("");

    public MessageCombineView() => Add(_bubble);

    public override CombineType CombineType => CombineType.Message;

    protected override Vector2 NaturalSize => _bubble.Size;

    public override void ReleasePoolItem()
    {
        // Take may have given both the sizes of some place; the next tutorial starts from the
        // dialog's width again.
        FitsContent = true;
        _bubble.Size = new Vector2(Theme.DialogWidth, Free);
    }

    public override void ReInit(TutorialSetting setting, TutorialView parentView)
    {
        // The base method is not called, as it would run Place before the text and the button are
        // in.
        SetBaseData(setting, parentView);
        _bubble.Text.Text = GetText("Tutorial.Message.");
        if (parentView.GetPart(CombineType.Button) is { } button)
        {
            _bubble.Add(button);
        }
        Place();
        _bubble.ScaleTo(1, Theme.DialogOpenTime, Theme.DialogOpenEase).From(new Vector2(Theme.DialogOpenScale));
    }

    public override void Place()
    {
        Node element = TutorialSetting.Node;
        // Take changes only the size, and PlaceBeside measures the bounds, so both need the
        // message centred on the element first.
        WorldPosition = element.WorldPosition;
        if (TutorialSetting.CopyTutorialRectToMessage)
        {
            Take(element);
            return;
        }
        foreach (Orientation orientation in TutorialSetting.OrientationsMessages)
        {
            if (TutorialsController.Instance.MessagesStaticRects.TryGetValue(orientation, out Node? place))
            {
                WorldPosition = place.WorldPosition with { X = orientation == Orientation.GameScreenBottom ? GameScreenHelper.Wheel.WorldPosition.X : 0 };
                Take(place);
                return;
            }
        }
        PlaceBeside(element);
    }

    private void Take(Node place)
    {
        Size = place.Size;
        _bubble.Size = new Vector2(place.Size.X, Free);
    }

    /// <summary>Always centred on the screen, or on the element's part of a wide one, at the height that its side calls for.</summary>
    private void PlaceBeside(Node element)
    {
        Box message = WorldBounds, view = ParentView.WorldBounds, beside = element.WorldBounds;
        // The distance between the two middles when the edges touch: a message 600 wide and an
        // element 200 wide give 400.
        Vector2 half = (message.Size + beside.Size) / 2;
        float y = element.WorldPosition.Y;
        // Left, Right and no side at all keep the element's height. For Top, an element at 100
        // with half.Y 80 and spacing 20 gives 200.
        WorldPosition = new Vector2(FindMiddle(element), FindSide(message, view, half) switch
        {
            Orientation.Top => y + half.Y + TutorialSetting.ConstantSpacing,
            Orientation.Bottom => y - half.Y - TutorialSetting.ConstantSpacing,
            _ => y,
        });
        // How far the bubble and its headroom stick out above the view; dividing by UnitsPerWorld
        // turns local lengths into world ones.
        float hidden = WorldBounds.Max.Y + SpeechBubble.Headroom / UnitsPerWorld - view.Max.Y;
        if (hidden > 0)
        {
            // Lower, the guide is seen whole. There the message stands beside the element.
            WorldPosition += new Vector2(beside.Max.X + Gap / UnitsPerWorld - WorldBounds.Min.X, -hidden);
        }
    }

    private static float FindMiddle(Node element)
    {
        // Climbs until a node sits directly on the board, and takes that node's middle. A Loan
        // with a Home leads on to it instead of to its parent. Off the board the answer is 0.
        for (Node? node = element; node is not null; node = (node as Loan)?.Home ?? node.Parent)
        {
            if (node.Parent is GameBoard)
            {
                return node.WorldCenter.X;
            }
        }
        return 0;
    }

    /// <summary>The first place that fits; failing that, the last one.</summary>
    private Orientation? FindSide(Box message, Box view, Vector2 half)
    {
        bool isInside = message.Min.X >= view.Min.X && message.Max.X <= view.Max.X;
        Orientation? last = null;
        foreach (Orientation side in TutorialSetting.PlacesBesideElement)
        {
            // Higher values name fixed places, which are no side of the element and must not
            // become the fallback either.
            if (side > Orientation.Bottom)
            {
                continue;
            }
            last = side;
            // Tests the edge as it would be after a shift by half: a message from -300 to 300 with
            // half.X 400 fits on the left only if the view begins below -700. Top and Bottom also
            // need the width to fit already.
            if (side switch
            {
                Orientation.Left => message.Min.X - half.X > view.Min.X,
                Orientation.Right => message.Max.X + half.X < view.Max.X,
                Orientation.Top => isInside && message.Max.Y + half.Y < view.Max.Y,
                _ => isInside && message.Min.Y - half.Y > view.Min.Y,
            })
            {
                return side;
            }
        }
        return last;
    }
}
