/*
 * Turns values into text and back; reading may give null.
 */
namespace Quenmark.DataServices;

public interface IDataSerializer
{
    string Serialize<T>(T value);

    T? Deserialize<T>(string data);
}
