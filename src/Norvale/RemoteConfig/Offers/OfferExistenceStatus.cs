namespace Norvale.RemoteConfig;

public enum OfferExistenceStatus
{
    OfferExist = 0,
    OfferDidntExist = 1,

    /// <summary>It is a dialog of the game that cannot open now.</summary>
    InBuildOfferCannotBeActivated = 2,
}
