namespace QuenMark.Utils.KilnData;

/// <summary>A place or a size on a grid.</summary>
public sealed class IntVector2
{
    public int x;
    public int y;

    public IntVector2()
    {
    }

    public IntVector2(int x, int y) => (this.x, this.y) = (x, y);

    /// <summary>The place of a cell in a grid that is stored row by row: x is the row, y the column.</summary>
    public static IntVector2 MatrixPosition(int matrixIndex, int matrixSize) => new(matrixIndex / matrixSize, matrixIndex % matrixSize);

    public bool Equals(IntVector2 other) => x == other.x && y == other.y;

    public override bool Equals(object? obj) => obj is IntVector2 other && Equals(other);

    public override int GetHashCode() => unchecked(x * 397) ^ y;

    public override string ToString() => $"({x}, {y})";
}
