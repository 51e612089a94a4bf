namespace Quenmark.UserSegmentation.Conditions;

public interface IExpressionCountersProvider
{
    /// <summary>The counter of exactly that name; it begins at 0.</summary>
    ExpressionCounter GetCounter(string name);
}
