/*
 * Lets whoever evaluates conditions obtain log builders without knowing their kind.
 */
namespace Quenmark.UserSegmentation.Logging;

public interface IExpressionLogBuilderFactory
{
    IExpressionLogBuilder CreateLogBuilder();
}
