using System.Numerics;
using Kiln;
using QuenMark.Utils.KilnData;

namespace QuenMark.Utils;

public static class RectTransformExtensions
{
    extension(Node node)
    {
        public MinMaxData MinMaxWordCorners(bool isX) => isX ? node.MinMaxWordCornersX() : node.MinMaxWordCornersY();

        /// <summary>From its left to its right end, in world units.</summary>
        public MinMaxData MinMaxWordCornersX() => node.MinMaxWordCornersXY().X;

        /// <summary>From its lower to its upper end, in world units.</summary>
        public MinMaxData MinMaxWordCornersY() => node.MinMaxWordCornersXY().Y;

        public (MinMaxData X, MinMaxData Y) MinMaxWordCornersXY()
        {
            Box bounds = node.WorldBounds;
            return (new MinMaxData(bounds.Min.X, bounds.Max.X), new MinMaxData(bounds.Min.Y, bounds.Max.Y));
        }

        /// <summary>Anchors the node there, and makes the same point its pivot.</summary>
        public void SetAnchorPreset(AnchorPresetType preset)
        {
            (int row, int column) = Math.DivRem((int)preset, 3);
            Vector2 point = new(column / 2f, 1 - row / 2f);
            (node.Anchor, node.Pivot) = (new Anchor(point, point), point);
        }
    }
}
