using Newtonsoft.Json.Linq;

namespace Platform.Cloud;

public interface ICloudDocument
{
    /// <summary>Replaces the document.</summary>
    Task Set(JObject content);

    /// <summary>Fails with <see cref="CloudDatabaseException.NotFound"/> when there is no document.</summary>
    Task Update(string field, JToken value);

    /// <summary>The cloud does the sum, so that no addition from elsewhere is lost. Fails like <see cref="Update"/>.</summary>
    Task Increment(string field, long amount);

    /// <summary>Null when there is no document.</summary>
    Task<JObject?> Read();
}
