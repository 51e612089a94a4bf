using Kiln;

namespace QuenMark.Utils;

public static class DictionaryExtensions
{
    /// <summary>Switches all nodes off but the one under the key.</summary>
    public static void SetActiveOnly<TKey, TNode>(this IReadOnlyDictionary<TKey, TNode> nodes, TKey key) where TNode : Node
    {
        foreach (TNode node in nodes.Values)
        {
            node.Active = false;
        }
        nodes[key].Active = true;
    }
}
