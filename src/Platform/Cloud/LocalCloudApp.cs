using Kiln;

namespace Platform.Cloud;

/// <summary>Stands in for the cloud. Everything that it depends on is there, because that is nothing.</summary>
public sealed class LocalCloudApp : ICloudApp
{
    /// <summary>Kept, but there is nobody here to report to.</summary>
    public bool CollectsCrashReports { get; set; }

    /// <summary>Set it to see what happens when the cloud does not start.</summary>
    public Exception? Failure { get; init; }

    public async Task CheckDependencies()
    {
        await Wait.Frame();
        if (Failure is not null)
        {
            throw Failure;
        }
    }
}
