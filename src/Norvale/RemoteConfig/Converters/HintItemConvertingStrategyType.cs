namespace Norvale.RemoteConfig;

public enum HintItemConvertingStrategyType
{
    /// <summary>The player gets the price of the hints.</summary>
    ToEquivalentValueInCoins = 0,
}
