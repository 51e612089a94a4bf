namespace Norvale.Services.Ads;

/// <summary>The names of ad placements.</summary>
public static class AdConst
{
    public const string FullscreenStartLevel = "FullscreenStartLevel";
    public const string FullscreenLevelComplete = "FullscreenLevelComplete";
}
