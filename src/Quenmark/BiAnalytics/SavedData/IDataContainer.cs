namespace Quenmark.BiAnalytics.SavedData;

/// <summary>What the client remembers, by key. Changes apply at once, and survive a restart after <see cref="Save"/>.</summary>
public interface IDataContainer
{
    void Save();

    bool Has(string key);

    /// <summary>Saves too.</summary>
    void Delete(string key);

    string GetString(string key, string defaultValue);

    bool GetBool(string key, bool defaultValue);

    int GetInt(string key, int defaultValue);

    long GetLong(string key, long defaultValue);

    double GetDouble(string key, double defaultValue);

    decimal GetDecimal(string key, decimal defaultValue);

    float GetFloat(string key, float defaultValue);

    void SetString(string key, string value);

    void SetBool(string key, bool value);

    void SetInt(string key, int value);

    void SetLong(string key, long value);

    void SetDouble(string key, double value);

    void SetDecimal(string key, decimal value);

    void SetFloat(string key, float value);
}
