namespace Quenmark.DataServices;

/// <summary>
/// What the game remembers, by key. Reading never fails: a missing key gives the default, and so does a text of the wrong
/// kind where nothing else is said.
/// </summary>
public interface IDataService
{
    string GetString(string key);

    string GetString(string key, string defaultValue);

    void SetString(string key, string value);

    int GetInt(string key);

    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value);

    float GetFloat(string key, float defaultValue);

    void SetFloat(string key, float value);

    double GetDouble(string key, double defaultValue);

    void SetDouble(string key, double value);

    bool GetBool(string key);

    bool GetBool(string key, bool defaultValue);

    void SetBool(string key, bool value);

    T? GetObject<T>(string key);

    T? GetObject<T>(string key, T? defaultValue);

    void SetObject<T>(string key, T value);

    DateTime GetDateTime(string key);

    /// <summary>In UTC. A text that is no date gives the year 1601.</summary>
    DateTime GetDateTime(string key, DateTime defaultValue);

    void SetDateTime(string key, DateTime value);

    bool Has(string key);

    void Delete(string key);

    /// <summary>Changes are saved by themselves; this waits until they are.</summary>
    void Save();
}
