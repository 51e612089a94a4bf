/*
 * Asks a location service for the player's country and reports it with the events. Reading Value
 * starts a request if one is needed and answers without waiting for it, with the country found in
 * this run or else the saved one. Once a country is found, it is saved and the asking ends.
 */
using Kiln;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Records;

/// <summary>The player's country. Until it is known, each event asks again and reports the last known one.</summary>
internal sealed class CountryCodeProperty : BaseProperty<string>
{
    private readonly BiSettings _settings;
    private readonly IDataContainer _dataContainer;
    private readonly LocationDeterminer _locationDeterminer = new();
    private string _currentCountry = LocationInfo.Unknown;
    /// <summary>
    /// Keeps it to one request at a time, since several events may read Value while an answer is
    /// pending.
    /// </summary>
    private bool _isAsking;

    public CountryCodeProperty(BiSettings settings, IDataContainer dataContainer)
    {
        (_settings, _dataContainer) = (settings, dataContainer);
        TryUpdateValue();
    }

    public override string Key => BiInternalKeys.CountryCode;

    public override string Value
    {
        get
        {
            TryUpdateValue();
            return IsCodeKnown
                ? _currentCountry
                : _dataContainer.GetString(BiSavedKeys.CountryCode, LocationInfo.Unknown);
        }
    }

    /// <summary>
    /// Empty and Unknown both count as not found, so after either the next read asks again.
    /// </summary>
    private bool IsCodeKnown => _currentCountry is not ("" or LocationInfo.Unknown);

    private void TryUpdateValue()
    {
        // The address is read at each attempt, so one that arrives with a later configuration is
        // used.
        if (!IsCodeKnown && !_isAsking && _settings.Config.LocationRequestUrl is { Length: > 0 } address)
        {
            _isAsking = true;
            Request(address).Forget();
        }
    }

    private async Task Request(string address)
    {
        try
        {
            _currentCountry = await _locationDeterminer.DetermineUserLocation(address, _settings.Config.LocationRequestTimeout);
        }
        finally
        {
            // Reset even if the request throws, or no later event could ask again.
            _isAsking = false;
        }
        if (IsCodeKnown)
        {
            _dataContainer.SetString(BiSavedKeys.CountryCode, _currentCountry);
            _dataContainer.Save();
        }
    }
}
