/*
 * Pairs each settings type with the converter that walks its rewards, and offers the same pairs in
 * reverse. A settings class that gains rewards needs an entry here to be found by its type.
 */
using Kiln;

namespace Norvale.RemoteConfig;

/// <summary>The settings classes that hold rewards.</summary>
public static class ConfigConvertersMap
{
    /// <summary>
    /// The converters keep the object given to Initialize, so users of one instance share that
    /// state and must finish Initialize and Convert() as a pair before the next object.
    /// </summary>
    private static readonly HostLocal<Dictionary<Type, IConfigConverter>> Converters = new(static () => new()
    {
        [typeof(GameScreenRewardedButtonSettings)] = new GameScreenRewardedButtonSettingsConfigConverter(),
        [typeof(NoAdsPromoSettings)] = new NoAdsPromoSettingsConfigConverter(),
        [typeof(SimpleEventsSettings)] = new SimpleEventsSettingsConfigConverter(),
        [typeof(LevelCompleteProgressbarSettings)] = new LevelCompleteProgressbarSettingsConfigConverter(),
        [typeof(RewardedButtonFinalScreenSettings)] = new RewardedButtonFinalScreenSettingsConfigConverter(),
        [typeof(RewardedDialogExitStoreSettings)] = new RewardedDialogExitStoreSettingsConfigConverter(),
        [typeof(OffersSettings)] = new OffersSettingsConfigConverter(),
        [typeof(StoreScreenSettings)] = new StoreScreenSettingsConfigConverter(),
        [typeof(WelcomeGiftSettings)] = new WelcomeGiftSettingsConfigConverter(),
        [typeof(WheelOfFortuneSettings)] = new WheelOfFortuneSettingsConfigConverter(),
    });

    /// <summary>
    /// Built from the values of NameTypeMap. The converters define no equality of their own, so a
    /// lookup succeeds only with the very instance held there.
    /// </summary>
    private static readonly HostLocal<Dictionary<IConfigConverter, Type>> Types =
        new(static () => NameTypeMap.ToDictionary(static pair => pair.Value, static pair => pair.Key));

    public static Dictionary<Type, IConfigConverter> NameTypeMap => Converters.Value;

    public static Dictionary<IConfigConverter, Type> TypeNameMap => Types.Value;
}
