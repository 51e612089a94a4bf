namespace LogicExpressionParser;

/// <summary>A part of an expression that is true or false. Asking again reads its variables and counters again.</summary>
public interface ILogicResult
{
    bool GetResult();
}
