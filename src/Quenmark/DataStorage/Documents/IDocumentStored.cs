namespace Quenmark.DataStorage.Documents;

/// <summary>A named map of fields that changes one field at a time.</summary>
public interface IDocumentStored
{
    string Id { get; }

    /// <summary>The fields as they stand, or null when there are none yet.</summary>
    IDictionary<string, object?>? GetData();

    /// <summary>Null asks for the removal of the field.</summary>
    void AddFieldChange(string key, object? value);

    void Delete();
}
