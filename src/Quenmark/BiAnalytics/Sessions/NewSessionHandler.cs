using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Sessions;

/// <summary>Every start begins a session, and so does coming back after a long time.</summary>
internal sealed class NewSessionHandler : IHandler
{
    private readonly IDataContainer _dataContainer;
    private readonly BiInternalEvents _internalEvents;
    private bool _fromBackground;

    public NewSessionHandler(IDataContainer dataContainer, BiInternalEvents internalEvents, BiSettings settings)
    {
        (_dataContainer, _internalEvents) = (dataContainer, internalEvents);
        dataContainer.SetBool(BiSavedKeys.NeedTrackNewSession, true);
        FocusWatch.Start(settings, static () => { }, isSessionEnd =>
        {
            _fromBackground = isSessionEnd;
            if (isSessionEnd)
            {
                dataContainer.SetBool(BiSavedKeys.NeedTrackNewSession, true);
            }
        });
    }

    public bool Can => _dataContainer.GetBool(BiSavedKeys.NeedTrackNewSession, true);

    public void Fire()
    {
        if (Can)
        {
            _dataContainer.SetBool(BiSavedKeys.NeedTrackNewSession, false);
            _dataContainer.Save();
            _internalEvents.SendNewSession(_fromBackground);
        }
    }
}
