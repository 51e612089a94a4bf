namespace Kiln;

/// <summary>
/// Small values by key, each a text, a whole number or a number. Reading a value of another kind gives the fallback.
/// This class keeps them in memory.
/// </summary>
public class Preferences
{
    private readonly Dictionary<string, object> _values = [];

    public IReadOnlyCollection<string> Keys => _values.Keys;

    public string GetText(string key, string fallback = "") => Get(key, fallback);

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public void SetText(string key, string value) => Set(key, value);

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public bool Has(string key) => _values.ContainsKey(key);

    public void Delete(string key)
    {
        if (_values.Remove(key))
        {
            Keep(key, null);
        }
    }

    public void Clear()
    {
        foreach (string key in _values.Keys.ToArray())
        {
            Delete(key);
        }
    }

    /// <summary>Everything set so far is safe when this returns. Needed by hardly anybody: changes are saved by themselves.</summary>
    public virtual void Save()
    {
    }

    /// <summary>A value has changed, or is gone when it is null.</summary>
    protected virtual void Keep(string key, object? value)
    {
    }

    protected void Load(string key, object value) => _values[key] = value;

    private T Get<T>(string key, T fallback) => _values.GetValueOrDefault(key) is T value ? value : fallback;

    private void Set(string key, object value)
    {
        _values[key] = value;
        Keep(key, value);
    }
}
