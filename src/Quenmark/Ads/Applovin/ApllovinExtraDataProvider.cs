/*
 * Holds pairs of key and value and rebuilds the joined line only when one of them changes, so
 * reading it before each ad costs little.
 */
using Ads.Interfaces;

namespace Ads.Applovin;

/// <summary>Keeps the data for the networks ready as one line: <c>key:value;key:value</c>.</summary>
public sealed class ApllovinExtraDataProvider : IAdExtraDataProvider
{
    private readonly Dictionary<string, string> _extraDataMap = [];
    private string _extraDataOutput = "";

    public void SetExtraData(string key, string value)
    {
        // An unknown key reads as null, so a new key is stored even with an empty value; the same
        // value again changes nothing.
        if (_extraDataMap.GetValueOrDefault(key) != value)
        {
            _extraDataMap[key] = value;
            UpdateOutput();
        }
    }

    public bool ContainsExtraData(string key) => _extraDataMap.ContainsKey(key);

    public void RemoveExtraData(string key)
    {
        if (_extraDataMap.Remove(key))
        {
            UpdateOutput();
        }
    }

    public string GetExtraData() => _extraDataOutput;

    private void UpdateOutput() => _extraDataOutput = string.Join(';', _extraDataMap.Select(static datum => $"{datum.Key}:{datum.Value}"));
}
