using Kiln;
using Quenmark.BiAnalytics.Configuration;

namespace Quenmark.BiAnalytics.Sessions;

/// <summary>Tells when the player leaves the game, and on return, whether that took long enough for a new session.</summary>
internal sealed class FocusWatch
{
    private readonly BiSettings _settings;
    private readonly Action _lost;
    private readonly Action<bool> _gained;
    private DateTime? _lastFocusTime;

    private FocusWatch(BiSettings settings, Action lost, Action<bool> gained) => (_settings, _lost, _gained) = (settings, lost, gained);

    /// <summary>Since the start of the program.</summary>
    public static long RealTimeSeconds => (long)Math.Round(Host.Current.Clock.RealTime);

    /// <summary>Until the program ends. Handlers are called in the order in which they were started.</summary>
    /// <param name="lost">Also when the program quits.</param>
    /// <param name="gained">Told whether the session had ended.</param>
    public static void Start(BiSettings settings, Action lost, Action<bool> gained)
    {
        FocusWatch watch = new(settings, lost, gained);
        Host.Current.FocusChanged += watch.OnFocusChanged;
        Host.Current.Quitting += watch.OnLost;
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
        {
            OnLost();
        }
        else
        {
            // An absence that began before this started ends no session.
            _gained(_lastFocusTime is { } lastTime && _settings.IsSessionEnd(lastTime));
        }
    }

    private void OnLost()
    {
        _lastFocusTime = Host.Current.Clock.UtcNow;
        _lost();
    }
}
