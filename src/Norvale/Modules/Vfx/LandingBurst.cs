using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>The flash with which a letter arrives in its cell from the air.</summary>
public sealed class LandingBurst : Node
{
    private const float GrowTime = 0.22f, HoldTime = 0.25f, FadeTime = 0.4f;

    private readonly Picture _flash;

    /// <param name="cellSize">The width of the cell that it is made for.</param>
    public LandingBurst(float cellSize)
    {
        Add(_flash = new Picture(Plates.Burst) { Size = new Vector2(cellSize * BurstArt.CellsWide) });
        Active = false;
    }

    protected override void OnEnabled()
    {
        (_flash.Scale, _flash.Alpha) = (new Vector2(0.7f), 1);
        new Sequence()
            .Then(_flash.ScaleTo(1, GrowTime, Ease.OutBack))
            .At(GrowTime + HoldTime, _flash.FadeTo(0, FadeTime))
            .With(_flash.ScaleTo(1.15f, FadeTime));
    }
}
