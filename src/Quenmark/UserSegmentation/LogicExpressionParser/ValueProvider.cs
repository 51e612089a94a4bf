namespace LogicExpressionParser;

/// <summary>A value that can be read as a number and as a truth, whichever it was given as. Without one it is 0 and false.</summary>
public class ValueProvider : INumberProvider, ILogicResult
{
    private double? _number;

    public void Set(double value) => _number = value;

    public double GetNumber() => _number ?? 0;

    public bool GetResult() => _number > 0;
}
