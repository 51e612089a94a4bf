/*
 * Covers three start-up helpers: the build number, the check for Facebook support and the setup of
 * online services. The helpers are static or reach the platform by themselves, so a headless host
 * with a temporary folder of packaged files must exist before they are called. The tests change
 * that folder, the device or the Java classes and read the result.
 */
using Kiln;
using Platform.Java;
using Platform.OnlineServices;
using Quenmark.BuildInfo;
using QuenMark.Utils;

namespace Quenmark.Tests;

public sealed class BuildInfoTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("packaged-").FullName;
    private readonly HeadlessHost _host;

    public BuildInfoTests() => _host = new HeadlessHost { Packaged = new PackagedFiles(_folder) };

    public void Dispose()
    {
        // The host goes first, as it was given the folder that is deleted next.
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void TheBuildTellsItsNumber()
    {
        Assert.Equal("0", BuildVersion.GetBuildVersion());
        File.WriteAllText(Path.Combine(_folder, "utils_version.txt"), "42\n");
        // The text keeps its line break, yet the number is still parsed as 42.
        Assert.Equal("42\n", BuildVersion.GetBuildVersion());
        Assert.Equal((42, 42), (BuildVersion.GetIntBuildVersion(), BuildInfoService.GetVersionCode()));
        JavaBridge.Current.Classes.Remove(JavaBridge.PlayerClass);
        Assert.Throws<TypeLoadException>(() => BuildInfoService.GetVersionCode());
    }

    /// <summary>
    /// Level 23 is refused and 24 accepted. A text whose level is not found in the expected form,
    /// such as "API-xx" or "API-12" alone, counts as supported.
    /// </summary>
    [Theory]
    [InlineData("Linux 6.1", true)]
    [InlineData("Android OS 6.0 / API-23 (MRA)", false)]
    [InlineData("Android OS 7.0 / API-24 (NRD)", true)]
    [InlineData("Android / API-xx", true)]
    [InlineData("Android / API-9", true)]
    [InlineData("API-12", true)]
    public void OnlyAnOldSystemHasNoFacebook(string system, bool expected)
    {
        _host.Device.OperatingSystem = system;
        Assert.Equal(expected, FacebookHelper.IsFacebookAvailable());
    }

    [Theory]
    [InlineData(null, LogKind.Info, "Kiln Gaming Services has been successfully initialized.")]
    [InlineData("no answer", LogKind.Error, "Kiln Gaming Services failed to initialize with error: no answer.")]
    public void TheOnlineServicesNeverHoldTheStoreUp(string? failure, LogKind kind, string line)
    {
        KilnServicesManager manager = new(new LocalOnlineServices { Failure = failure is null ? null : new IOException(failure) });
        Task setup = manager.Setup();
        // The instance is published only once the host has stepped, and a failed initialization
        // publishes it too.
        Assert.True(KilnServicesManager.IsNull);
        _host.StepUntil(setup);
        Assert.Same(manager, KilnServicesManager.Instance);
        Assert.Equal((kind, line), (_host.Log.History[^1].Kind, _host.Log.History[^1].Text));
    }
}
