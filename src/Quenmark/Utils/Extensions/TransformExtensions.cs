using Kiln;

namespace QuenMark.Utils;

public static class TransformExtensions
{
    /// <summary>The direct ones as they are now, also those that are switched off.</summary>
    public static Node[] GetChildren(this Node node) => [.. node.Children];
}
