using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Platform.Cloud;

namespace QuenMark.Firebase.Firestore;

/// <summary>A record stored in the cloud. Its fields there are the members marked with <see cref="JsonPropertyAttribute"/>.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class FirestoreDocument<T> where T : FirestoreDocument<T>
{
    /// <summary>Something was read.</summary>
    public event Action<T>? OnChangeEvent;

    internal ICloudDocument Reference { get; init; } = null!;

    private T Self => (T)this;

    /// <summary>Stays as it is when there is no document, or none that can be understood.</summary>
    public async Task<T> Read()
    {
        if (Parse(await Reference.Read()) is { } data)
        {
            OnDataLoad(data);
            OnChangeEvent?.Invoke(Self);
        }
        return Self;
    }

    /// <summary>Replaces the whole document.</summary>
    public Task Save() => Reference.Set(JObject.FromObject(this));

    /// <summary>Changes one field in the cloud only. Fails if there is no document.</summary>
    public async Task<T> UpdateField(string field, object value)
    {
        await Reference.Update(field, JToken.FromObject(value));
        return Self;
    }

    /// <summary>Lets the cloud do the sum. A missing document is created from this record.</summary>
    public async Task<T> IncrementField(string field, long amount)
    {
        try
        {
            await Reference.Increment(field, amount);
        }
        catch (CloudDatabaseException failure) when (failure.Code == CloudDatabaseException.NotFound)
        {
            await Save();
        }
        catch (CloudDatabaseException failure)
        {
            Host.Current.Log.Write($"[Firestore] {field} was not increased: {failure.Message}", LogKind.Warning);
        }
        return Self;
    }

    /// <summary>Takes over what was read.</summary>
    public abstract void OnDataLoad(T source);

    private static T? Parse(JObject? content)
    {
        try
        {
            return content?.ToObject<T>();
        }
        catch (JsonException failure)
        {
            Host.Current.Log.Write($"[Firestore] Parse data error {failure.Message}", LogKind.Error);
            return null;
        }
    }
}
