namespace LogicExpressionParser;

/// <summary>What stands between the parentheses of a function. Reading beyond its end gives 0.</summary>
public sealed class ParameterList : INumberProvider
{
    public ParameterList()
    {
    }

    public ParameterList(INumberProvider number) => Inputs.Add(number);

    public List<INumberProvider> Inputs { get; init; } = [];

    public double this[int index] => Exists(index) ? Inputs[index].GetNumber() : 0;

    public bool Exists(int index) => index >= 0 && index < Inputs.Count;

    public ExpressionVariable? GetAsExpressionVariable(int index) => Exists(index) ? Inputs[index] as ExpressionVariable : null;

    public double GetNumber() => this[0];
}
