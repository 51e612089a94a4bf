namespace Quenmark.BuildInfo;

public static class BuildInfoService
{
    /// <summary>The number that grows with every build that players get.</summary>
    public static int GetVersionCode() => AndroidBuildNumberProvider.GetVersionCode();
}
