using Norvale.Data;
using Norvale.Services;

namespace Norvale.Screens;

/// <summary>The letters alone: the ring between them takes no touch.</summary>
public sealed class CircleCharacterController : CombineCharacterController
{
    protected override float LetterRadius => DataServices.Local.GetFloat(LocalPrefsKeys.GameFieldRadius, 35);

    protected override (float Min, float Max, float DeadZone) Ring => default;
}

/// <summary>The sectors alone, wherever the letters stand in them.</summary>
public sealed class RadialCharacterController : CombineCharacterController
{
    protected override float LetterRadius => 0;

    protected override (float Min, float Max, float DeadZone) Ring => (
        DataServices.Local.GetFloat("gamefield_min_radius", 90),
        DataServices.Local.GetFloat("gamefield_max_radius", 180),
        DataServices.Local.GetFloat("gamefield_dead_zone", 0));
}
