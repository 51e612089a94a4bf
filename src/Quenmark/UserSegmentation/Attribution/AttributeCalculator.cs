/*
 * Works out the value of an attribute expression: parses it, fetches the attribute by name, clamps
 * it to the range and applies the operation.
 */
namespace Quenmark.UserSegmentation.Attribution;

public sealed class AttributeCalculator(IAttributeProvider attributeProvider, IReadOnlySet<Type> stringAttributeTypes) : IAttributeCalculator
{
    /// <summary>
    /// Keyed by the exact text, so each spelling is parsed once and then kept.
    /// </summary>
    private readonly Dictionary<string, AttributeExpression> _expressions = [];

    public object CalculateAttribute(string expression, out bool isStringAttribute)
    {
        isStringAttribute = false;
        AttributeExpression parsed = Parse(expression);
        // An attribute the provider does not have counts as the number 0, not as a string.
        if (attributeProvider.Get(parsed.Name) is not { } attribute)
        {
            return 0;
        }
        isStringAttribute = stringAttributeTypes.Contains(attribute.GetType());
        return attributeProvider.Operate(attribute.Clamp(parsed.Range), parsed.Operation);
    }

    private AttributeExpression Parse(string expression)
    {
        if (!_expressions.TryGetValue(expression, out AttributeExpression? parsed))
        {
            _expressions[expression] = parsed = AttributeExpression.Parse(expression);
        }
        return parsed;
    }
}
