/*
 * Hands raw conditions to LogicExpressionParser, with the counters available through its parsing
 * context.
 */
using LogicExpressionParser;

namespace Quenmark.UserSegmentation.Conditions;

public sealed class RawConditionEvaluatorParser(IExpressionCountersProvider expressionCountersProvider) : IRawConditionEvaluator
{
    private readonly Parser _parser = new(new ParsingContext(expressionCountersProvider));

    /// <summary>
    /// Parses anew at each call and then asks for the result, a step that Check leaves out.
    /// </summary>
    public bool Evaluate(string rawCondition) => _parser.Parse(rawCondition).GetResult();

    /// <summary>Raises what is wrong with it.</summary>
    public void Check(string rawCondition) => _parser.Parse(rawCondition);
}
