using System.Collections.Concurrent;

namespace Kiln;

/// <summary>
/// Small values by key, each a text, a whole number or a number. Reading a value of another kind gives the fallback.
/// Changes are saved by themselves, those of one frame together. This class keeps them in memory only.
/// </summary>
public class Preferences
{
    private readonly ConcurrentDictionary<string, object> _values;
    private volatile bool _ignoresWrites;
    private bool _isInFrame;

    public Preferences() => _values = new ConcurrentDictionary<string, object>();

    /// <summary>Begins with what others hold.</summary>
    public Preferences(Preferences others) => _values = new ConcurrentDictionary<string, object>(others._values);

    /// <summary>All keys at this moment.</summary>
    public ICollection<string> Keys => _values.Keys;

    /// <summary>What keeps the changes from being saved at the moment.</summary>
    public virtual SavingProblem Problem => SavingProblem.None;

    public string GetText(string key, string fallback = "") => Get(key, fallback);

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public void SetText(string key, string value) => Set(key, value);

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public bool Has(string key) => _values.ContainsKey(key);

    public void Delete(string key)
    {
        if (!_ignoresWrites && _values.TryRemove(key, out _))
        {
            Keep(key, null);
        }
    }

    public void Clear()
    {
        foreach (string key in Keys)
        {
            Delete(key);
        }
    }

    /// <summary>
    /// Forgets everything, and ignores all writes until the program ends: otherwise, code that saves on quitting would bring old
    /// values back.
    /// </summary>
    public void StartAnew()
    {
        Clear();
        Save();
        _ignoresWrites = true;
    }

    /// <summary>
    /// Everything set so far is safe when this returns; inside a frame, a moment after it, because the changes of a frame
    /// belong together. Pausing and quitting do it too, so hardly anybody needs it.
    /// </summary>
    public void Save()
    {
        if (!_isInFrame)
        {
            SaveNow();
        }
    }

    internal void BeginFrame() => _isInFrame = true;

    internal void EndFrame()
    {
        _isInFrame = false;
        SaveSoon();
    }

    protected IEnumerable<KeyValuePair<string, object?>> Values => _values!;

    /// <summary>What has changed since the last call belongs together.</summary>
    protected virtual void SaveSoon()
    {
    }

    protected virtual void SaveNow()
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
        ArgumentNullException.ThrowIfNull(value);
        if (_ignoresWrites || value.Equals(_values.GetValueOrDefault(key)))
        {
            return;
        }
        _values[key] = value;
        Keep(key, value);
    }
}
