namespace Quenmark.BiAnalytics.Records;

/// <summary>Something that every event tells.</summary>
public interface IProperty
{
    void Fill(Dictionary<string, object?> state);
}
