/*
 * Holds the states in a dictionary and writes it as one JSON text under a single preferences key.
 * Load replaces the whole dictionary. AddTimer and Remove change memory only, so the caller must
 * call Save for a change to outlast the program.
 */
using Kiln;
using Newtonsoft.Json;
using Quenmark.Timer.Interfaces;

namespace Quenmark.Timer.Models.State;

/// <summary>Keeps the timers in the player's preferences.</summary>
public sealed class LocalPrefsTimersStateSave : ITimersStateSave
{
    private const string StoreKey = "TimersState";

    private Dictionary<string, TimerState> _state = [];

    public void Load() => _state = Read(Host.Current.Preferences.GetText(StoreKey));

    public void Save()
    {
        Host.Current.Preferences.SetText(StoreKey, JsonConvert.SerializeObject(_state));
        Host.Current.Preferences.Save();
    }

    public bool HasKey(string key) => _state.ContainsKey(key);

    /// <summary>
    /// A missing key is logged as an error, so a caller for whom that is normal asks HasKey first,
    /// as TimersContainer does in LoadOrBegin.
    /// </summary>
    public TimerState? GetState(string key)
    {
        if (_state.TryGetValue(key, out TimerState? state))
        {
            return state;
        }
        TimersLog.Write($"Can't find timer with key {key}.", LogKind.Error);
        return null;
    }

    public void AddTimer(string key, TimerState timerState) => _state[key] = timerState;

    public void Remove(string key) => _state.Remove(key);

    private static Dictionary<string, TimerState> Read(string text)
    {
        try
        {
            // Text without content gives null, hence the empty dictionary. Entries with a null
            // value are dropped, so that every loaded state can be used.
            var state = JsonConvert.DeserializeObject<Dictionary<string, TimerState?>>(text) ?? [];
            return state.Where(static timer => timer.Value is not null).ToDictionary(static timer => timer.Key, static timer => timer.Value!);
        }
        catch (JsonException failure)
        {
            // Without its timers the game can be played; without a start it cannot.
            TimersLog.Write($"The saved timers cannot be read and begin anew: {failure.Message}", LogKind.Error);
            return [];
        }
    }
}
