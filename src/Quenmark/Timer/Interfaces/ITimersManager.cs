namespace Quenmark.Timer.Interfaces;

public interface ITimersManager
{
    /// <summary>Once a frame.</summary>
    void Update();

    /// <summary>Whenever the game comes back from the background.</summary>
    void UpdateTimersState();
}
