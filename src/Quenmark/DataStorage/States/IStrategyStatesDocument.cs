namespace Quenmark.DataStorage.States;

/// <summary>Which document keeps the states, and how. Null is no state.</summary>
public interface IStrategyStatesDocument<TState> where TState : class
{
    bool CanOperate();

    void AddChangeToDocument(string key, TState? state);

    IDictionary<string, TState?> LoadStates();
}
