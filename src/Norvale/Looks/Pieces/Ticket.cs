using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>A paper ticket in two parts: what it is about, and behind the tear line what that comes to.</summary>
public class Ticket : Picture
{
    /// <param name="stub">How wide the right part is.</param>
    public Ticket(Vector2 size, float stub, float notch = 13) : base(TicketArt.Make(stub, notch))
    {
        Size = size;
        Vector2 edge = new(0, 6);
        Main = new Node { Anchor = Anchor.Fill, LowerLeftOffset = edge, UpperRightOffset = new Vector2(-stub, 0) };
        Stub = new Node { Anchor = new Anchor(new Vector2(1, 0), Vector2.One), LowerLeftOffset = new Vector2(-stub, edge.Y), UpperRightOffset = Vector2.Zero };
        Add(Main, Stub);
    }

    public Node Main { get; }

    public Node Stub { get; }
}
