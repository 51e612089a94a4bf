using System.Numerics;
using Kiln;

namespace Norvale.Screens;

/// <summary>A list inside a list that moves the other way: it leaves a drag that goes too far across to the outer one.</summary>
public sealed class ChoiceScrollFromDirectionMovement : ScrollView
{
    private const float SensitivityPuzzleMoveValue = 15;

    protected override bool TakesDrag(Vector2 movement)
    {
        (float along, float across) = IsHorizontal ? (MathF.Abs(movement.X), MathF.Abs(movement.Y)) : (MathF.Abs(movement.Y), MathF.Abs(movement.X));
        return LargestOffset > 0 && across <= MathF.Min(along, SensitivityPuzzleMoveValue);
    }
}
