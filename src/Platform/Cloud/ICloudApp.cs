namespace Platform.Cloud;

/// <summary>The core that all cloud services stand on.</summary>
public interface ICloudApp
{
    /// <summary>Whether crashes are reported.</summary>
    bool CollectsCrashReports { get; set; }

    /// <summary>May complete on any thread.</summary>
    Task CheckDependencies();
}
