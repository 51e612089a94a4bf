using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

/// <summary>Lays the eight sectors of a wheel around its centre.</summary>
public class UltimateRouletteSectorsCreator : Node
{
    private const int Sectors = 8;
    private const float Step = -360f / Sectors;

    /// <summary>Stands and is turned as the first one should be.</summary>
    public required Node FirstSector
    {
        get;
        init
        {
            field = value;
            Add(value);
        }
    }

    /// <summary>Makes another one like the first.</summary>
    public required Func<Node> MakeSector { get; init; }

    /// <summary>Adds the seven others, clockwise.</summary>
    public void CreateSectors()
    {
        for (int i = 1; i < Sectors; i++)
        {
            Node sector = MakeSector();
            Add(sector);
            sector.Position = Vector2.Transform(FirstSector.Position, Matrix3x2.CreateRotation(i * Step * (MathF.PI / 180)));
            sector.Rotation = FirstSector.Rotation + i * Step;
        }
    }
}
