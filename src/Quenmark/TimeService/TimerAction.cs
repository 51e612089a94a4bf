using Kiln;

namespace Quenmark.TimeService;

/// <summary>Calls an action after some game time, once or again and again, always inside a frame, whatever thread has started it.</summary>
public sealed class TimerAction : ITimerAction
{
    private readonly Action _executeAction;
    private readonly float _delay;
    private readonly bool _isLoop;
    private readonly Lock _changing = new();
    private CancellationTokenSource? _timerCancellationToken;
    private bool _isTimerRunning;

    /// <param name="delay">Seconds.</param>
    /// <param name="name">For the reader of the calling code.</param>
    public TimerAction(Action executeAction, float delay, bool isLoop, string name = "")
    {
        ArgumentNullException.ThrowIfNull(executeAction);
        (_executeAction, _delay, _isLoop) = (executeAction, delay, isLoop);
    }

    public void Start()
    {
        CancellationToken cancel;
        lock (_changing)
        {
            Stop();
            _timerCancellationToken = new CancellationTokenSource();
            _isTimerRunning = true;
            cancel = _timerCancellationToken.Token;
        }
        if (Host.Current.IsOnItsThread)
        {
            Run(cancel).Forget();
        }
        else
        {
            Host.Current.Post(() => Run(cancel).Forget());
        }
    }

    public void Stop()
    {
        lock (_changing)
        {
            _timerCancellationToken?.Cancel();
            _timerCancellationToken = null;
            _isTimerRunning = false;
        }
    }

    public bool IsRunning() => _isTimerRunning;

    private async Task Run(CancellationToken cancel)
    {
        do
        {
            await Wait.Seconds(_delay, cancel);
            _executeAction();
        }
        while (_isLoop && !cancel.IsCancellationRequested);
        lock (_changing)
        {
            // The action may have started it again.
            if (!cancel.IsCancellationRequested)
            {
                _isTimerRunning = false;
            }
        }
    }
}
