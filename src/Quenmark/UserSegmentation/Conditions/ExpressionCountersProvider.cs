/*
 * Creates a counter when its name is first asked for and returns the same one from then on.
 */
using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Conditions;

public sealed class ExpressionCountersProvider(IDataService dataService) : IExpressionCountersProvider
{
    /// <summary>
    /// One object per name matters, since each counter holds its own copy of the count and two
    /// would overwrite each other's.
    /// </summary>
    private readonly Dictionary<string, ExpressionCounter> _expressionCounters = [];

    public ExpressionCounter GetCounter(string name)
    {
        if (!_expressionCounters.TryGetValue(name, out ExpressionCounter? counter))
        {
            _expressionCounters[name] = counter = new ExpressionCounter(dataService, name);
        }
        return counter;
    }
}
