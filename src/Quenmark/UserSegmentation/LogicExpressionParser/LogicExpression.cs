namespace LogicExpressionParser;

/// <summary>A text that was understood. Each reading evaluates it again.</summary>
public sealed class LogicExpression(ILogicResult expressionTree, ExpressionContext context) : ILogicResult
{
    public ILogicResult ExpressionTree { get; } = expressionTree;

    public ExpressionContext Context { get; } = context;

    public bool GetResult() => ExpressionTree.GetResult();
}
