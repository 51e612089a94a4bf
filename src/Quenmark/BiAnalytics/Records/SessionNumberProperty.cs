/*
 * Counts sessions in the saved data, so the number goes on from run to run. Making the property
 * counts one session, and each session end that FocusWatch reports counts one more, so a second
 * instance would count twice.
 */
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;
using Quenmark.BiAnalytics.Sessions;

namespace Quenmark.BiAnalytics.Records;

internal sealed class SessionNumberProperty : BaseProperty<int>
{
    private readonly IDataContainer _dataContainer;

    public SessionNumberProperty(BiSettings settings, IDataContainer dataContainer)
    {
        _dataContainer = dataContainer;
        StartSession();
        FocusWatch.Start(settings, static () => { }, isSessionEnd =>
        {
            if (isSessionEnd)
            {
                StartSession();
            }
        });
    }

    public override string Key => BiInternalKeys.SessionNumber;

    public override int Value => _dataContainer.GetInt(BiSavedKeys.SessionNumber, 0);

    private void StartSession()
    {
        // A stored 4 becomes 5, and with nothing stored the first session is 1.
        _dataContainer.SetInt(BiSavedKeys.SessionNumber, Value + 1);
        _dataContainer.Save();
    }
}
