using System.Numerics;
using System.Runtime.InteropServices;
using Kiln;

namespace Norvale.Screens;

/// <summary>The line through the letters of the traced word, on to the pointer.</summary>
public sealed class UIPathDrawer : Node
{
    private readonly List<Vector2> _path = [];
    private Node? _baseParent;

    public UIPathDrawer() => Add(LineRenderer);

    public Line LineRenderer { get; } = new() { Width = 16 };

    /// <param name="points">The letters, in the world.</param>
    public void UpdatePath(List<Vector2> points, Vector2 pointer)
    {
        _path.Clear();
        if (points.Count > 0)
        {
            _path.AddRange(points);
            _path.Add(pointer);
        }
        LineRenderer.Follow(CollectionsMarshal.AsSpan(_path));
    }

    /// <summary>Draws it elsewhere; null brings it back.</summary>
    public void SetParent(Node? parent)
    {
        _baseParent ??= Parent;
        (parent ?? _baseParent)!.AddInPlace(this);
    }

    public void ClearPath()
    {
        _path.Clear();
        LineRenderer.Follow([]);
    }
}
