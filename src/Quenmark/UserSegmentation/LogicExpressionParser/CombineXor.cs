namespace LogicExpressionParser;

/// <summary>True for an odd number of true inputs.</summary>
public sealed class CombineXor(ILogicResult[] inputs) : ILogicResult
{
    public bool GetResult()
    {
        bool result = false;
        foreach (ILogicResult input in inputs)
        {
            result ^= input.GetResult();
        }
        return result;
    }
}
