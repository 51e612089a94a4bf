using Kiln;
using Norvale.Data;
using Norvale.Services.Ads;
using Norvale.Services.Consent;
using Norvale.Services.Purchases;
using Norvale.Services.Segmentation;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>
/// All settings of the game, in the order in which they are set up and updated. Look them up when they are needed: every sync
/// may change them.
/// </summary>
public sealed class GameSettings : BaseSystem<GameSettings>
{
    public readonly LoggerSettings LoggerSettings = new();
    public readonly ConsentSettings ConsentSettings = new();
    public readonly SystemSettings SystemSettings = new();
    public readonly ItemsConverterSettings ItemsConverterSettings = new();
    public readonly HintsSettings HintsSettings = new();
    public readonly NonConsumableSettings NonConsumableSettings = new();
    public readonly TestSettings TestSettings = new();
    public readonly NotificationSettings NotificationSettings = new();
    public readonly SocialSettings SocialSettings = new();
    public readonly SegmentationSettings SegmentationSettings = new();
    public readonly SingleParamsAdvertisingSettings SingleParamsAdvertisingSettings = new();
    public readonly AdvertisingSettings AdvertisingSettings = new();
    public readonly AnalyticsSettings AnalyticsSettings = new();
    public readonly BISettings BiSettings = new();
    public readonly StoreScreenSettings StoreScreenSettings = new();
    public readonly PlacementsSettings PlacementsSettings = new();
    public readonly OffersSettings OffersSettings = new();
    public readonly GameScreenRewardedButtonSettings GameScreenRewardedButtonSettings = new();
    public readonly RateUsSettings RateUsSettings = new();
    public readonly PaletteSettings PaletteSettings = new();
    public readonly NoAdsPromoSettings NoAdsPromoSettings = new();
    public readonly WheelOfFortuneSettings WheelOfFortuneSettings = new();
    public readonly LevelCompleteProgressbarSettings LevelCompleteProgressbarSettings = new();
    public readonly WelcomeGiftSettings WelcomeGiftSettings = new();
    public readonly ChaptersSettings ChaptersSettings = new();
    public readonly GameplaySettings GameplaySettings = new();
    public readonly ScreensSettings ScreensSettings = new();
    public readonly TutorialSystemSettings TutorialSystemSettings = new();
    public readonly DictionarySettings DictionarySettings = new();
    public readonly EconomySettings EconomySettings = new();
    public readonly LevelsSettings LevelsSettings = new();
    public readonly BonusWordsSettings BonusWordsSettings = new();
    public readonly AttentionLastWordSettings AttentionLastWordSettings = new();
    public readonly ComboSettings ComboSettings = new();
    public readonly ParachuteSettings ParachuteSettings = new();
    public readonly SimpleEventsSettings SimpleEventsSettings = new();
    public readonly LevelMechanicsSettings LevelMechanicsSettings = new();
    public readonly HardLevelMechanicsSettings HardLevelMechanicsSettings = new();
    public readonly RewardHintInCellSettings RewardHintInCellSettings = new();
    public readonly RewardedDialogExitStoreSettings RewardedDialogExitStoreSettings = new();
    public readonly RewardedButtonFinalScreenSettings RewardedButtonFinalScreenSettings = new();
    public readonly SkipAnimationSettings SkipAnimationSettings = new();
    public readonly OfflineModeSettings OfflineModeSettings = new();

    private static readonly HostLocal<Action?> Updated = new();
    private static readonly HostLocal<Action?> SingleParamsUpdated = new();

    private readonly Dictionary<string, BaseRemoteConfigSettings> _firebaseConfigsMap = [];
    private readonly List<BaseRemoteConfigSettings> _firebaseSingleParamsList = [];

    public GameSettings() => SettingsList =
        [.. typeof(GameSettings).GetFields().OrderBy(static field => field.MetadataToken).Select(field => field.GetValue(this)).OfType<BaseSettings>()];

    /// <summary>After every sync, when all settings are up to date.</summary>
    public static event Action? OnUpdate
    {
        add => Updated.Value += value;
        remove => Updated.Value -= value;
    }

    /// <summary>The single values are up to date; files may still be on their way.</summary>
    public static event Action? OnSingleParamsUpdate
    {
        add => SingleParamsUpdated.Value += value;
        remove => SingleParamsUpdated.Value -= value;
    }

    /// <summary>Every public field.</summary>
    public IReadOnlyList<BaseSettings> SettingsList { get; }

    /// <summary>Those that have one key for all they hold. Complete after the set-up, then any thread may read it.</summary>
    public IReadOnlyDictionary<string, BaseRemoteConfigSettings> FirebaseConfigsMap => _firebaseConfigsMap;

    /// <summary>The others: each of their values has a key of its own, or they have none.</summary>
    public IReadOnlyList<BaseRemoteConfigSettings> FirebaseSingleParamsList => _firebaseSingleParamsList;

    /// <summary>
    /// Reading a class for the first time takes ten times as long as later, so another thread does it once while the game starts.
    /// What fails there fails again, and is reported, when it counts.
    /// </summary>
    public static Task Rehearse() => Task.Run(static () =>
    {
        foreach (BaseRemoteConfigSettings settings in new GameSettings().SettingsList.OfType<BaseRemoteConfigSettings>())
        {
            settings.Rehearse();
        }
    });

    public override async Task Setup()
    {
        await base.Setup();
        LevelsSettings.CreateConfigs(SettingsData.AllLocales);
        foreach (BaseRemoteConfigSettings settings in SettingsList.OfType<BaseRemoteConfigSettings>().Concat(LevelsSettings.Locales.Values))
        {
            if (settings.GetRemoteConfigSetting(out RemoteConfigSetting? setting))
            {
                _firebaseConfigsMap[setting.KeyRemoteConfig] = settings;
            }
            else
            {
                _firebaseSingleParamsList.Add(settings);
            }
        }
        foreach (BaseSettings settings in SettingsList)
        {
            settings.SetGameSettingsInfo(this);
        }
        foreach (BaseSettings settings in SettingsList)
        {
            await settings.Initialize();
        }
    }

    public async Task Update()
    {
        await Update(SettingsList);
        UpdateSystems();
        if (RemoteConfigManager.Instance.ConfigsLastFetchAttemptNumber > 0) // before, one file may be here and the other on its way
        {
            Guard.Run(this, static settings => settings.LogSlips());
        }
        Guard.Raise(Updated.Value);
    }

    public async Task UpdateSingleParams()
    {
        await Update(FirebaseSingleParamsList);
        Guard.Raise(SingleParamsUpdated.Value);
    }

    /// <summary>What follows settings without listening to them.</summary>
    public static void UpdateSystems()
    {
        Segment.Instance.Update();
        if (!ConsentManager.IsNull && !AdsManager.IsNull && AdsManager.Instance.IsInitialized)
        {
            ConsentManager.Instance.UpdateReset();
        }
    }

    /// <summary>What the settings name in vain, with its key or bundle.</summary>
    public IEnumerable<string> FindSlips() => _firebaseConfigsMap.SelectMany(static pair => pair.Value.FindSlips().Select(slip => $"{pair.Key}: {slip}"))
        .Concat(PurchasesHelper.FindSlips());

    private void LogSlips()
    {
        foreach (string slip in FindSlips())
        {
            Host.Current.Log.WriteOnce(slip, LogKind.Warning);
        }
    }

    private static async Task Update(IEnumerable<BaseSettings> all)
    {
        foreach (BaseSettings settings in all)
        {
            await settings.Update(cache: false);
        }
    }
}
