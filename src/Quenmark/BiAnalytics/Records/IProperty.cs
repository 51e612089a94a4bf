namespace Quenmark.BiAnalytics.Records;

/// <summary>A property that every event carries.</summary>
public interface IProperty
{
    void Fill(Dictionary<string, object?> state);
}
