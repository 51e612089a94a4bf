/*
 * Defines the attribute groups about play and origin: hints used and held, times stuck, the wheel
 * of fortune and the source of the player. Constructors name the children and say how to make
 * them. Hints and deadlocks have a total as their value, while the wheel and the source return a
 * constant, so their facts have to be read from the children.
 */
using Norvale.Services.Segmentation.ProjectReadAttributes;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>Hints that the player has used up.</summary>
public sealed class HintsAttribute : AttributeGroup<int>
{
    public const string Lamps = "Lamps";
    public const string Fingers = "Fingers";
    public const string Parachutes = "Parachutes";
    public const string Planes = "Planes";

    public HintsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), Lamps, Fingers, Parachutes, Planes);
    }

    /// <summary>
    /// Rounds to the nearest whole number, and halves to the even one: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    public override int GetValue() => (int)Math.Round(SumOfChildren());
}

/// <summary>Hints that the player holds now.</summary>
public sealed class HintsCurrentCountAttribute : AttributeGroup<int>
{
    public const string Lamps = "Lamps";
    public const string Fingers = "Fingers";
    public const string Parachutes = "Parachutes";
    public const string Planes = "Planes";

    public HintsCurrentCountAttribute(string key) : base(key)
    {
        // What the player holds is a current number and not a history, so the children are plain
        // integers without dates.
        Combine(static key => new IntegerAttribute(key), Lamps, Fingers, Parachutes, Planes);
    }

    /// <summary>
    /// The children are whole numbers, so the cast has no fraction to cut off.
    /// </summary>
    public override int GetValue() => (int)SumOfChildren();
}

/// <summary>How often the player was stuck.</summary>
public sealed class DeadlockCountsAttribute : AttributeGroup<int>
{
    public const string Timer = "Timer";
    public const string Mistakes = "Mistakes";

    public DeadlockCountsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), Timer, Mistakes);
    }

    public override int GetValue() => (int)Math.Round(SumOfChildren());
}

public sealed class WheelOfFortuneAttribute : AttributeGroup<double>
{
    public const string IsDialogShowedOnPlacementsAfterSpinsRecovery = "IsDialogShowedOnPlacementsAfterSpinsRecovery";

    /// <summary>
    /// The factory cannot be static, because it captures isDialogShowed. It hands on the function
    /// itself, not its result; the inner key is the one Combine supplies and hides the
    /// constructor's.
    /// </summary>
    public WheelOfFortuneAttribute(string key, Func<bool> isDialogShowed) : base(key) =>
        Combine(key => new WheelOfFortuneShowedOnPlacementsAfterSpinRecovery(key, isDialogShowed), IsDialogShowedOnPlacementsAfterSpinsRecovery);

    /// <summary>
    /// Not a count: the group has no total, and its child carries the answer.
    /// </summary>
    public override double GetValue() => 0;
}

/// <summary>Where the player came from.</summary>
public sealed class UaSourceAttribute : AttributeGroup<string>
{
    public const string Campain = "Campain";
    public const string Network = "Network";

    public UaSourceAttribute(string key) : base(key)
    {
        Combine(static key => new StringAttribute(key), Campain, Network);
    }

    /// <summary>
    /// Two texts have no sum, so campaign and network are read one by one.
    /// </summary>
    public override string GetValue() => "";
}
