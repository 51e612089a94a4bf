/*
 * Adds a name to a settable value; counter functions read that name.
 */
namespace LogicExpressionParser;

public sealed class ExpressionVariable(string name) : ValueProvider
{
    public string Name { get; } = name;
}
