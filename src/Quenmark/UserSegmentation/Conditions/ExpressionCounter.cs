/*
 * Loads the count once, at construction, then answers from memory and stores each increment.
 */
using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Conditions;

/// <summary>Counts how often conditions have come past it, over all runs of the game.</summary>
public sealed class ExpressionCounter
{
    private readonly IDataService _dataService;
    private readonly string _key;
    private int _counterValue;

    public ExpressionCounter(IDataService dataService, string name)
    {
        _dataService = dataService;
        _key = "attribute_counter_" + name;
        _counterValue = dataService.GetInt(_key, 0);
    }

    public int Fetch() => _counterValue;

    public int FetchAndIncrement()
    {
        // Stores first, so that a write that throws leaves the count in memory as it was.
        Write(_counterValue + 1);
        // Returns the count before the increment: the first call on a new counter gives 0 and
        // stores 1.
        return _counterValue++;
    }

    private void Write(int value) => _dataService.SetInt(_key, value);
}
