/*
 * Evaluates a condition in which values already stand for the attributes.
 */
namespace Quenmark.UserSegmentation.Conditions;

public interface IRawConditionEvaluator
{
    bool Evaluate(string rawCondition);
}
