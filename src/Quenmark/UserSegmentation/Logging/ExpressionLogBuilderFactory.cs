namespace Quenmark.UserSegmentation.Logging;

/// <summary>Makes builders that say nothing: conditions are evaluated too often to write a line for each.</summary>
public sealed class ExpressionLogBuilderFactory : IExpressionLogBuilderFactory
{
    public IExpressionLogBuilder CreateLogBuilder() => new ExpressionLogBuilderNone();
}
