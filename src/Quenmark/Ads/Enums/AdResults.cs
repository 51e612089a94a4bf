namespace Ads.Enums;

/// <summary>What became of the wish to show an ad.</summary>
public enum AdResults
{
    Success = 0,
    NoInternet = 1,
    NoAdvertise = 2,
    Fail = 3,
    GlobalError = 4,
}
