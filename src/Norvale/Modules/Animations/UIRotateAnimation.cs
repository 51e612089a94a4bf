using Kiln;

namespace Norvale.Modules;

public sealed class UIRotateAnimation : BaseUIAnimation
{
    private float _startRotation;

    /// <summary>Degrees in the world, whatever the parents are turned by.</summary>
    public float TargetRotation { get; set; }

    /// <summary>Goes all the way, as often around as that takes. Otherwise it turns the shorter way.</summary>
    public bool TurnsAllTheWay { get; set; }

    protected override Tween GetAnimation()
    {
        float way = TargetRotation - Node.WorldRotation;
        return Node.RotateBy(TurnsAllTheWay ? way : MathF.IEEERemainder(way, 360), Duration);
    }

    protected override void OnEnabled()
    {
        _startRotation = Node.Rotation;
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        Node.Rotation = _startRotation;
        base.OnDisabled();
    }
}
