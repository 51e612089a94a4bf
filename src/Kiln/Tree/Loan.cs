using System.Numerics;

namespace Kiln;

/// <summary>Holds a node of another parent for a while, to show it in front of something. There it stands just where it would at home.</summary>
public sealed class Loan : Node
{
    private readonly Node _node;

    /// <param name="node">Comes along with the last children of its new parent.</param>
    public Loan(Node node, Node borrower)
    {
        (_node, Home, Index) = (node, node.Parent!, node.SiblingIndex);
        borrower.Add(this);
        Follow();
        Add(node);
    }

    public Node Home { get; }

    /// <summary>The node's place among its siblings there.</summary>
    public int Index { get; }

    /// <summary>To be called when the window has changed, before anybody asks where the node is. Each frame does it too.</summary>
    public void Follow()
    {
        (Size, Pivot, Scale) = (Home.Size, Home.Pivot, Home.WorldScale / Parent!.WorldScale);
        WorldPosition = Home.WorldPosition;
    }

    public void GiveBack()
    {
        if (!Home.IsDestroyed)
        {
            Home.Add(_node);
            _node.SiblingIndex = Index;
        }
        Destroy();
    }

    protected internal override void OnFrame(float seconds) => Follow();
}
