namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>What a condition can ask of an attribute. Each answer is a number, a bool or a text.</summary>
public interface IAttributeObject
{
    object Get();

    object Min();

    object Max();

    object Avg();

    object Sum();

    object Count();

    /// <summary>The same, but with the newest entries of its lists only.</summary>
    IAttributeObject Clamp(int count);
}
