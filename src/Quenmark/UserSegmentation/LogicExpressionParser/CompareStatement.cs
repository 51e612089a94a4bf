/*
 * Compares two numbers for a truth. The base class reads both operands anew at each asking and
 * passes them to the Compare of the subclass, which holds nothing but the operator. The rules of
 * double apply: with NaN on either side only CompareNotEqual is true.
 */
namespace LogicExpressionParser;

public abstract class CompareStatement(INumberProvider op1, INumberProvider op2) : ILogicResult
{
    /// <summary>
    /// The left operand is read first, which matters when both sides step the same counter.
    /// </summary>
    public bool GetResult() => Compare(op1.GetNumber(), op2.GetNumber());

    protected abstract bool Compare(double a, double b);
}

public sealed class CompareEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    /// <summary>
    /// Exact, without tolerance: 0.1 + 0.2 does not equal 0.3 here.
    /// </summary>
    protected override bool Compare(double a, double b) => a == b;
}

public sealed class CompareNotEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a != b;
}

public sealed class CompareGreater(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a > b;
}

public sealed class CompareGreaterOrEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a >= b;
}

public sealed class CompareLower(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a < b;
}

public sealed class CompareLowerOrEqual(INumberProvider op1, INumberProvider op2) : CompareStatement(op1, op2)
{
    protected override bool Compare(double a, double b) => a <= b;
}
