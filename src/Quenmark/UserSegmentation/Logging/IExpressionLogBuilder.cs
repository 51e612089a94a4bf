namespace Quenmark.UserSegmentation.Logging;

/// <summary>Records how a condition came to its result.</summary>
public interface IExpressionLogBuilder
{
    void LogProcessCondition(string condition);

    void LogAttributeValue(string attribute, string value);

    void LogResult(bool result);

    void Log();
}
