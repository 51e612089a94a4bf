using System.Globalization;
using Kiln;

namespace Quenmark.DataStorage.Storages;

/// <summary>Keeps everything in the preferences of the device.</summary>
public class StorageLocalPrefs : StorageEvents, IStorage
{
    private static Preferences Store => Host.Current.Preferences;

    public virtual void SetInt(string key, int value) => Store.SetInt(key, value);

    public virtual int GetInt(string key, int defaultValue) => Store.GetInt(key, defaultValue);

    public virtual void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public virtual float GetFloat(string key, float defaultValue) => Store.GetFloat(key, defaultValue);

    public virtual void SetString(string key, string? value) => Store.SetText(key, value ?? "");

    public virtual string? GetString(string key, string? defaultValue) => Has(key) ? Store.GetText(key) : defaultValue;

    public virtual void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public virtual bool GetBool(string key, bool defaultValue) => GetInt(key, defaultValue ? 1 : 0) == 1;

    public void SetDateTime(string key, DateTime value) => SetLong(key, value.Ticks);

    public DateTime GetDateTime(string key, DateTime defaultValue) => Has(key) ? new DateTime(GetLong(key, 0)) : defaultValue;

    public void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public long GetLong(string key, long defaultValue) =>
        Has(key) ? long.Parse(GetString(key, "")!, CultureInfo.InvariantCulture) : defaultValue;

    public virtual bool Has(string key) => Store.Has(key);

    public bool HasInt(string key) => Has(key);

    public bool HasFloat(string key) => Has(key);

    public bool HasString(string key) => Has(key);

    public bool HasBool(string key) => Has(key);

    public bool HasDateTime(string key) => Has(key);

    public bool HasLong(string key) => Has(key);
}
