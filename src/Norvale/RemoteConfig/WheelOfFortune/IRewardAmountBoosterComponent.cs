namespace Norvale.RemoteConfig;

/// <summary>Raises the amounts of a slot that has won.</summary>
public interface IRewardAmountBoosterComponent : ISettingsComponent
{
    int Boost(int amount);
}
