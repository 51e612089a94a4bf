namespace Quenmark.Serialization;

public interface ISerializer
{
    string Serialize<T>(T value);

    /// <summary>The default stands in for a text that says null. A text that cannot be read is an error.</summary>
    T Deserialize<T>(string value, T defaultValue);
}
