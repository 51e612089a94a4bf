using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Sessions;

internal sealed class FirstLaunchHandler(IDataContainer dataContainer, BiInternalEvents internalEvents) : IHandler
{
    public bool Can => dataContainer.GetBool(BiSavedKeys.NeedTrackFirstLaunch, true);

    public void Fire()
    {
        if (Can)
        {
            dataContainer.SetBool(BiSavedKeys.NeedTrackFirstLaunch, false);
            dataContainer.Save();
            internalEvents.SendFirstLaunch();
        }
    }
}
