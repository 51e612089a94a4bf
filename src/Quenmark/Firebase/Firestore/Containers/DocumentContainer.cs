using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Platform.Cloud;

namespace QuenMark.Firebase.Firestore.Containers;

public interface IContainer
{
    /// <summary>Replaces the whole document.</summary>
    Task Save();
}

/// <summary>Moves a record to its document and back.</summary>
public interface IDocumentContainer<T> : IContainer
{
    /// <summary>Lets the cloud do the sum. A missing document is created from the record.</summary>
    Task<T> IncrementField(string field, long amount);

    /// <summary>Changes one field in the cloud only. Fails if there is no document.</summary>
    Task<T> UpdateField(string field, object value);

    /// <summary>The record stays as it is when there is no document, or none that can be understood.</summary>
    Task<T> Read();
}

public class DocumentContainer<T> : IDocumentContainer<T> where T : IFirestoreDocument<T>
{
    private readonly ICloudDocument _reference;
    private readonly T _data;

    public DocumentContainer(ICloudDocument reference, T data)
    {
        (_reference, _data) = (reference, data);
        data.Bind(this);
    }

    public virtual async Task<T> IncrementField(string field, long amount)
    {
        try
        {
            await _reference.Increment(field, amount);
        }
        catch (CloudDatabaseException failure) when (failure.Code == CloudDatabaseException.NotFound)
        {
            await Save();
        }
        catch (CloudDatabaseException failure)
        {
            Host.Current.Log.Write($"[Firestore] {field} was not increased: {failure.Message}", LogKind.Warning);
        }
        return _data;
    }

    public virtual async Task<T> UpdateField(string field, object value)
    {
        await _reference.Update(field, JToken.FromObject(value));
        return _data;
    }

    public virtual async Task<T> Read() => OnDocumentUpdate(await _reference.Read());

    public virtual Task Save() => _reference.Set(JObject.FromObject(_data));

    public virtual T OnDocumentUpdate(JObject? snapshot)
    {
        if (ReadDocument(snapshot) is { } read)
        {
            _data.OnDataLoad(read);
            _data.OnChange(_data);
        }
        return _data;
    }

    private static T? ReadDocument(JObject? snapshot)
    {
        try
        {
            return snapshot is null ? default : snapshot.ToObject<T>();
        }
        catch (JsonException failure)
        {
            Host.Current.Log.Write($"[Firestore] Parse data error {failure.Message}", LogKind.Error);
            return default;
        }
    }
}
