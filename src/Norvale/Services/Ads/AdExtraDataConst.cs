namespace Norvale.Services.Ads;

/// <summary>What the ad networks are told about the level being played.</summary>
public static class AdExtraDataConst
{
    public const string LevelIdKey = "lvl";
    public const string UniqueLevelIdKey = "lvlid";
}
