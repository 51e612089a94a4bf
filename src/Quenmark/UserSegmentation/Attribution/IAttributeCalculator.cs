namespace Quenmark.UserSegmentation.Attribution;

public interface IAttributeCalculator
{
    /// <summary>The value of an expression like <c>[levelscount.sum,7]</c>: a number, a bool or a text.</summary>
    object CalculateAttribute(string expression, out bool isStringAttribute);
}
