/*
 * Keeps one variable object for each name and makes it when first asked for. Parsed expressions
 * hold these objects themselves, so a value set after parsing is seen at the next reading. Names
 * are case-sensitive.
 */
namespace LogicExpressionParser;

/// <summary>The variables of expressions. One that nobody has set yet is 0 and false.</summary>
public class ExpressionContext
{
    public ExpressionContext(bool addDefaultConstants)
    {
        if (addDefaultConstants)
        {
            // Reaches the virtual GetVariable, so an override runs before the constructor body of
            // its own class.
            AddMathConstants();
        }
    }

    public Dictionary<string, ExpressionVariable> Variables { get; } = [];

    public ExpressionVariable this[string name] => GetVariable(name);

    public virtual ExpressionVariable GetVariable(string name)
    {
        if (!Variables.TryGetValue(name, out ExpressionVariable? variable))
        {
            Variables[name] = variable = new ExpressionVariable(name);
        }
        return variable;
    }

    public void AddMathConstants()
    {
        this["e"].Set(Math.E);
        this["pi"].Set(Math.PI);
        this["r2d"].Set(180 / Math.PI);
        this["d2r"].Set(Math.PI / 180);
        // Needed where a number is expected: there the parser looks these words up as variables.
        this["true"].Set(1);
        this["false"].Set(0);
    }
}
