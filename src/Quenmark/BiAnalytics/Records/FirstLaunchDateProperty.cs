/*
 * Gives the moment of the first launch in Unix milliseconds, worked out once in the constructor
 * and unchanged for the rest of the run.
 */
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Records;

internal sealed class FirstLaunchDateProperty : BaseProperty<long>
{
    public FirstLaunchDateProperty(IDataContainer dataContainer)
    {
        long first = dataContainer.GetLong(BiSavedKeys.FirstLaunchDate, 0);
        // 0 means that nothing is stored yet, so only then is the present moment saved.
        if (first == 0)
        {
            first = FileTime.Now;
            dataContainer.SetLong(BiSavedKeys.FirstLaunchDate, first);
            dataContainer.Save();
        }
        Value = new DateTimeOffset(FileTime.Read(first)).ToUnixTimeMilliseconds();
    }

    public override string Key => BiInternalKeys.FirstLaunchTime;

    public override long Value { get; }
}
