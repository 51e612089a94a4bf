/*
 * Thrown by TimersContainer.GetTimer when no timer has the key.
 */
namespace Quenmark.Timer.Exeptions;

public sealed class TimerNotExist(string key) : Exception($"Timers container doesn't contain timer with key '{key}'.");
