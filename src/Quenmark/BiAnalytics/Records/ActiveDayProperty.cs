/*
 * Counts the local calendar days on which the program runs and reports the saved count. The
 * constructor restores the last counted date and starts an endless loop, which waits for a later
 * date and then saves that date with the raised count.
 */
using Kiln;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Records;

/// <summary>The number of calendar days on which the game ran, including across midnight.</summary>
internal sealed class ActiveDayProperty : BaseProperty<int>
{
    private readonly IDataContainer _dataContainer;
    private DateTime _lastDate;

    public ActiveDayProperty(IDataContainer dataContainer)
    {
        _dataContainer = dataContainer;
        DateTime lastDate = FileTime.Read(dataContainer.GetLong(BiSavedKeys.LastSessionDate, 0));
        // Days are compared in the player's local time, so the restored UTC time is converted
        // first.
        _lastDate = TimeZoneInfo.ConvertTimeFromUtc(lastDate, Host.Current.Clock.Calendar.LocalTimeZone);
        CountDays().Forget();
    }

    public override string Key => BiInternalKeys.ActiveDayNumber;

    public override int Value => _dataContainer.GetInt(BiSavedKeys.ActiveDay, 0);

    /// <summary>A clock that was set back takes no day away.</summary>
    private bool IsNewDay => _lastDate.Date < Host.Current.Clock.LocalNow.Date;

    private async Task CountDays()
    {
        while (true)
        {
            await Wait.Until(() => IsNewDay);
            // Set before the next wait, or the same day would be counted again at once.
            _lastDate = Host.Current.Clock.LocalNow;
            _dataContainer.SetLong(BiSavedKeys.LastSessionDate, FileTime.Now);
            // A gap adds one day, not its length: after the 3rd, a start on the 7th raises 2 to 3.
            _dataContainer.SetInt(BiSavedKeys.ActiveDay, Value + 1);
            _dataContainer.Save();
        }
    }
}
