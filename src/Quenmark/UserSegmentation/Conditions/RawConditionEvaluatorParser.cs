using LogicExpressionParser;

namespace Quenmark.UserSegmentation.Conditions;

public sealed class RawConditionEvaluatorParser(IExpressionCountersProvider expressionCountersProvider) : IRawConditionEvaluator
{
    /// <summary>More than a hundred comparisons. Longer texts would only cost time.</summary>
    private const int LongestCondition = 4000;

    private readonly Parser _parser = new(new ParsingContext(expressionCountersProvider));

    public bool Evaluate(string rawCondition) => rawCondition.Length <= LongestCondition
        ? _parser.Parse(rawCondition).GetResult()
        : throw new ParseException($"Longer than {LongestCondition} characters");
}
