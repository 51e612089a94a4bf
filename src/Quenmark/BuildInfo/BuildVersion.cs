using System.Globalization;
using Kiln;

namespace Quenmark.BuildInfo;

/// <summary>What the build wrote about itself. Players see it behind the version.</summary>
public static class BuildVersion
{
    private static readonly HostLocal<string?> Version = new();

    /// <summary>"0" while nothing is written.</summary>
    public static string GetBuildVersion() =>
        Version.Value is { Length: > 0 } known ? known : (Version.Value = Host.Current.Packaged.ReadText(Const.VERSION_FILE_NAME)) ?? "0";

    public static int GetIntBuildVersion() => int.Parse(GetBuildVersion(), CultureInfo.InvariantCulture);

    public static class Const
    {
        public const string VERSION_FILE_NAME = "utils_version";
    }
}
