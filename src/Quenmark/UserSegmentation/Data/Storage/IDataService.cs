/*
 * Defines typed reads and writes by key, where each read also takes a default value.
 */
namespace Quenmark.UserSegmentation.Data.Storage;

/// <summary>Where attributes and counters are kept.</summary>
public interface IDataService
{
    string GetString(string key, string defaultValue);

    void SetString(string key, string value);

    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value);

    double GetDouble(string key, double defaultValue);

    void SetDouble(string key, double value);

    bool GetBool(string key, bool defaultValue);

    void SetBool(string key, bool value);

    /// <summary>
    /// The result may be null; AttributeArray puts a list with one default entry in place of null
    /// or an empty list.
    /// </summary>
    T? GetObject<T>(string key, T? defaultValue);

    void SetObject<T>(string key, T value);

    /// <summary>
    /// AttributeDateArray passes the current time as the default, so a list without a stored date
    /// begins now.
    /// </summary>
    DateTime GetDateTime(string key, DateTime defaultValue);

    void SetDateTime(string key, DateTime value);
}
