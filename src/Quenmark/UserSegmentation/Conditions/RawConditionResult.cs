namespace Quenmark.UserSegmentation.Conditions;

/// <summary>A condition with values in place of its attributes, if it could be made.</summary>
public readonly record struct RawConditionResult(string Condition, bool IsValid)
{
    public static RawConditionResult Valid(string condition) => new(condition, true);

    public static RawConditionResult Invalid() => new("", false);
}
