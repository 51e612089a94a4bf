using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Sessions;

/// <summary>
/// When the player leaves, nobody knows for how long. So the event is made then, and sent when the session has
/// turned out to be over: after a long absence, or at the next start.
/// </summary>
internal sealed class EndSessionHandler : IHandler
{
    private readonly IDataContainer _dataContainer;
    private readonly BiInternalEvents _internalEvents;
    private long _currentSessionMark = FocusWatch.RealTimeSeconds;

    public EndSessionHandler(IDataContainer dataContainer, BiSettings settings, BiInternalEvents internalEvents)
    {
        (_dataContainer, _internalEvents) = (dataContainer, internalEvents);
        if (dataContainer.Has(BiSavedKeys.NeedTrackLastSession))
        {
            dataContainer.SetBool(BiSavedKeys.NeedTrackLastSession, true);
        }
        FocusWatch.Start(settings, Keep, isSessionEnd => dataContainer.SetBool(BiSavedKeys.NeedTrackLastSession, isSessionEnd));
    }

    public bool Can => _dataContainer.GetBool(BiSavedKeys.NeedTrackLastSession, false);

    public void Fire()
    {
        if (!Can)
        {
            return;
        }
        _internalEvents.SendEndSession(_dataContainer.GetString(BiSavedKeys.EndSessionEventData, ""));
        _dataContainer.SetBool(BiSavedKeys.NeedTrackLastSession, true);
        _dataContainer.SetLong(BiSavedKeys.LastSessionTrackedTime, 0);
        _dataContainer.Save();
        _currentSessionMark = FocusWatch.RealTimeSeconds;
    }

    private void Keep()
    {
        long seconds = FocusWatch.RealTimeSeconds - _currentSessionMark;
        _dataContainer.SetLong(BiSavedKeys.LastSessionTrackedTime, seconds);
        _dataContainer.SetBool(BiSavedKeys.NeedTrackLastSession, false);
        _dataContainer.SetString(BiSavedKeys.EndSessionEventData, _internalEvents.GetEndSessionEvent(seconds));
        _dataContainer.Save();
    }
}
