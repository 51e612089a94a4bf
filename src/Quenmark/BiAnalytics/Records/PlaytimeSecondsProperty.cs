/*
 * Counts the playtime of all sessions in seconds: the stored total of earlier sessions plus the
 * time since the mark of the current one. FocusWatch is given Keep, which stores the seconds of
 * the running session, and a session end adds those stored seconds to the total and sets a new
 * mark.
 */
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;
using Quenmark.BiAnalytics.Sessions;

namespace Quenmark.BiAnalytics.Records;

/// <summary>All sessions together. Being away for a moment belongs to the session.</summary>
internal sealed class PlaytimeSecondsProperty : BaseProperty<long>
{
    private readonly IDataContainer _dataContainer;
    private long _currentSessionMark;

    public PlaytimeSecondsProperty(BiSettings settings, IDataContainer dataContainer)
    {
        _dataContainer = dataContainer;
        // What the previous run kept of its last session joins the total here.
        StartSession();
        FocusWatch.Start(settings, Keep, isSessionEnd =>
        {
            if (isSessionEnd)
            {
                StartSession();
            }
        });
    }

    public override string Key => BiInternalKeys.PlaytimeSeconds;

    public override long Value => EarlierSessions + CurrentSessionSeconds;

    public long CurrentSessionSeconds => FocusWatch.RealTimeSeconds - _currentSessionMark;

    private long EarlierSessions => _dataContainer.GetLong(BiSavedKeys.TotalPlayTimeSeconds, 0);

    private void StartSession()
    {
        // With a total of 100 and 20 kept, the total becomes 120. The kept seconds must then go to
        // 0, or the next start would add the 20 again.
        _dataContainer.SetLong(
            BiSavedKeys.TotalPlayTimeSeconds, EarlierSessions + _dataContainer.GetLong(BiSavedKeys.LastSessionPlayTimeSeconds, 0));
        _dataContainer.SetLong(BiSavedKeys.LastSessionPlayTimeSeconds, 0);
        _dataContainer.Save();
        _currentSessionMark = FocusWatch.RealTimeSeconds;
    }

    private void Keep()
    {
        _dataContainer.SetLong(BiSavedKeys.LastSessionPlayTimeSeconds, CurrentSessionSeconds);
        _dataContainer.Save();
    }
}
