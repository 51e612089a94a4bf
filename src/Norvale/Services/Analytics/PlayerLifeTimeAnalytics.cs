/*
 * Adds up frame time to count sessions and lifetime, keeps both in DataServices.Local and passes
 * them on to AnalyticsController and Segment. Setup opens a session, and Resume opens another when
 * the pause was long enough. In between, OnFrame feeds two timers: one counts the session once,
 * when it has lasted long enough, and the other calls SyncData at intervals. The timers and the
 * saved flag describe the running session only, so ResetCurrentSession clears them together.
 */
using Kiln;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

/// <summary>Counts the player's sessions and the time in the game. A session begins at a start, or after a long time away.</summary>
public sealed class PlayerLifeTimeAnalytics : BaseMonoSystem<PlayerLifeTimeAnalytics>
{
    private const string SessionNumberParameterName = "_ltSessionNumber";
    private const string TotalLifeTimeParameterName = "_ltTotalLifeTime";
    private const string LastPauseTimeParameterName = "_ltLastPauseTime";
    private const string FirstLaunchTrackedParameterName = "_ltFirstLaunchTracked";

    // seconds
    private const int SyncDataDelay = 30;
    private const int NewSessionDelay = 600;
    private const int MinSessionDuration = 60;

    private float _currentSessionTimer;
    private float _syncDataTimer;
    /// <summary>
    /// Keeps OnFrame from counting the same session again in each later frame, and tells SyncData
    /// whether SessionNumber already includes it.
    /// </summary>
    private bool _isCurrentSessionSaved;
    private bool _paused;

    /// <summary>How many sessions were long enough to count.</summary>
    public int SessionNumber
    {
        get => DataServices.Local.GetInt(SessionNumberParameterName);
        private set => DataServices.Local.SetInt(SessionNumberParameterName, value);
    }

    /// <summary>In seconds.</summary>
    public int TotalLifeTime
    {
        get => DataServices.Local.GetInt(TotalLifeTimeParameterName);
        private set => DataServices.Local.SetInt(TotalLifeTimeParameterName, value);
    }

    private static bool FirstLaunchIsTracked
    {
        get => DataServices.Local.GetBool(FirstLaunchTrackedParameterName);
        set => DataServices.Local.SetBool(FirstLaunchTrackedParameterName, value);
    }

    private static CompositeDateAttributeArray Sessions => Segment.Instance.Get<CompositeDateAttributeArray>(AttributeNames.Sessions);

    public override Task Setup()
    {
        ResetCurrentSession();
        AnalyticsController.Instance.TrackNewSession(AnalyticsController.NewSessionState.Default);
        // SessionNumber stays 0 until a session has passed MinSessionDuration, so a player who
        // quits after 20 seconds starts again with 0. The stored flag keeps that second start from
        // being reported as a first launch.
        if (SessionNumber == 0 && !FirstLaunchIsTracked)
        {
            AnalyticsController.Instance.TrackFirstLaunch();
            FirstLaunchIsTracked = true;
        }
        return base.Setup();
    }

    protected override void OnCreated() => Host.Current.PauseChanged += OnPauseChanged;

    protected override void OnDestroyed() => Host.Current.PauseChanged -= OnPauseChanged;

    protected override void OnFrame(float seconds)
    {
        if (_paused || IsNull)
        {
            return;
        }
        // Frames during a pause return above, so time in the background counts neither for the
        // session nor for the lifetime.
        _currentSessionTimer += seconds;
        if (_currentSessionTimer > MinSessionDuration && !_isCurrentSessionSaved)
        {
            SaveNewSession();
        }
        _syncDataTimer += seconds;
        if (_syncDataTimer > SyncDataDelay)
        {
            SyncData(_syncDataTimer);
            _syncDataTimer = 0;
        }
    }

    private void OnPauseChanged(bool isPaused)
    {
        if (isPaused)
        {
            Pause();
        }
        else
        {
            Resume();
        }
    }

    private void Pause()
    {
        _paused = true;
        // Stored rather than held in a field, and in UTC, so a change of time zone does not alter
        // the difference that Resume takes.
        DataServices.Local.SetDateTime(LastPauseTimeParameterName, Host.Current.Clock.UtcNow);
    }

    private void Resume()
    {
        _paused = false;
        TimeSpan away = Host.Current.Clock.UtcNow - DataServices.Local.GetDateTime(LastPauseTimeParameterName);
        // An absence of exactly 600 seconds continues the old session with its timers; 601 seconds
        // begin a new one.
        if (away.TotalSeconds > NewSessionDelay)
        {
            ResetCurrentSession();
            AnalyticsController.Instance.TrackNewSession(AnalyticsController.NewSessionState.Background);
        }
    }

    private void SaveNewSession()
    {
        SessionNumber++;
        _isCurrentSessionSaved = true;
        AnalyticsController.Instance.SetSessionsNumber(SessionNumber);
    }

    private void SyncData(float lifeTimeInc)
    {
        TotalLifeTime += (int)lifeTimeInc;
        AnalyticsController.Instance.SetTotalLifeTime(TotalLifeTime);
        // A session not yet counted is added to the divisor, which also prevents a division by
        // zero in the first minute: 30 seconds with SessionNumber 0 give 30 / 1. OnFrame saves the
        // session before it syncs, so the divisor does not jump when the session is counted.
        AnalyticsController.Instance.SetAvgSessionLength(TotalLifeTime / (_isCurrentSessionSaved ? SessionNumber : SessionNumber + 1));
        // In minutes; dividing by 60.0 keeps the fraction, so 90 seconds become 1.5.
        Segment.Instance.Get<DoubleAttribute>(AttributeNames.LifeTime).SetValue(TotalLifeTime / 60.0);
        Sessions.ApplyValue(SyncDataDelay);
    }

    private void ResetCurrentSession()
    {
        _isCurrentSessionSaved = false;
        _syncDataTimer = 0;
        _currentSessionTimer = 0;
        Sessions.ApplyKey(1);
        Segment.Instance.Get<IntegerDateAttributeArray>(AttributeNames.DailyActive).SetValue(1);
    }
}
