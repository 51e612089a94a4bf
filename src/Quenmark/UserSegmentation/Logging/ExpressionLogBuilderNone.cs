/*
 * Drops whatever it is told, so that evaluating code can report its steps without asking whether
 * anyone records them.
 */
namespace Quenmark.UserSegmentation.Logging;

public sealed class ExpressionLogBuilderNone : IExpressionLogBuilder
{
    public void LogProcessCondition(string condition)
    {
    }

    public void LogAttributeValue(string attribute, string value)
    {
    }

    public void LogResult(bool result)
    {
    }

    public void Log()
    {
    }
}
