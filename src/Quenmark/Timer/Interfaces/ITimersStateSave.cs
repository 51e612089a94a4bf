using Quenmark.Timer.Models.State;

namespace Quenmark.Timer.Interfaces;

/// <summary>Remembers when each timer began, also after the program has ended.</summary>
public interface ITimersStateSave
{
    void Load();

    void Save();

    bool HasKey(string key);

    TimerState? GetState(string key);

    void AddTimer(string key, TimerState timerState);

    void Remove(string key);
}
