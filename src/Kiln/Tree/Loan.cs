using System.Numerics;

namespace Kiln;

/// <summary>Holds a node of another parent for a while, to show it in front of something. There it stands just where it would at home.</summary>
public sealed class Loan : Node
{
    private readonly Node _node;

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

    public void GiveBack()
    {
        if (!Home.IsDestroyed && !_node.IsDestroyed)
        {
            Home.Add(_node);
            _node.SiblingIndex = Index;
        }
        Destroy();
    }

    protected internal override void OnFrame(float seconds) => Follow();

    private void Follow()
    {
        (Size, Pivot, Scale) = (Home.Size, Home.Pivot, Home.WorldScale / Parent!.WorldScale);
        WorldPosition = Home.WorldPosition;
    }
}
