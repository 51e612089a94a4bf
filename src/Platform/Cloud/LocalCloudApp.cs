using Kiln;

namespace Platform.Cloud;

/// <summary>Stands in for the cloud. Everything that it depends on is there, because that is nothing.</summary>
public sealed class LocalCloudApp : ICloudApp
{
    private static readonly HostLocal<ICloudApp> One = new(static () => new LocalCloudApp());

    /// <summary>A test may set another one before the game starts.</summary>
    public static ICloudApp Current
    {
        get => One.Value;
        set => One.Value = value;
    }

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
