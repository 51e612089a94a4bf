/*
 * Collects the switches and buttons that affect the program as a whole. Most switches are stored
 * under a local key, while the frame counter and the console are changed directly. Some changes
 * ask for a restart when the panel closes, and others, such as starting over, end the game at
 * once. The ad switches rebuild the tab, because the set of visible rows depends on their values.
 */
using System.Globalization;
using Kiln;
using Norvale.Data;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.UIConstructor;

namespace Norvale.Dialogs;

/// <summary>How the program runs: frames, logs, ads, configuration, and a way to start over.</summary>
public sealed class MainSettingsCheatPanel(CheatPanelDialogController dialogController) : CheatPanelBase(dialogController)
{
    private const string ForceShowAdsText = "Включить принудительно", ForceDisableAdsText = "Выключить принудительно";

    /// <summary>
    /// Held by the panel so that a rebuild of the rows shows the switch as it was last set.
    /// </summary>
    private bool _mobileConsoleIsVisible;

    /// <summary>
    /// Searched for each time instead of being held, since the counter sits among the kept nodes
    /// and outlives this panel, which is replaced at each showing.
    /// </summary>
    private static FpsCounter? FpsCounter => Host.Current.Scenes.Kept.FindAll<FpsCounter>().FirstOrDefault();

    public override TabType GetPanelType() => TabType.MainSettings;

    /// <summary>
    /// The plain Toggle takes a state and a handler, while the one with a key reads and stores its
    /// own value.
    /// </summary>
    public override IEnumerable<UIElementRootConfig> ConstructConfig() =>
    [
        Toggle("Счётчик FPS", FpsCounter is not null, SetFPSCounterValue),
        Toggle("BI events test validator log button", LocalPrefsKeys.DebugIsBiTestValidatorActive, static () =>
            AnalyticsController.Instance.BiProvider?.UpdateTestValidatorButtonState()),
        Title("Зерно рандомной генерации"),
        NumberInput("Перед запуском уровня", static seed => DataServices.Local.SetInt(LocalPrefsKeys.DebugRandomSeedBeforePlaying, seed)),
        Button("Удалить зерно перед запуском уровня", Red, static () => DataServices.Local.Delete(LocalPrefsKeys.DebugRandomSeedBeforePlaying)),
        Button("Перезапустить игру", Green, DialogController.ExitGame),
        Button("Начать игру заново", Red, () => new ResetGameCard(ResetGame).Open()),
        Title("Реклама"),
        .. ForceAdsToggles(),
        Button("Отладка рекламы", Green, static () => new AdsDebugCard().Open()),
        Input("Радиус вокруг буквы (35)", SetLetterRadius),
        Title("Конфиги"),
        Toggle("Не загружать", LocalPrefsKeys.DebugStopConfigsLoad),
        Button("Удалить загруженные конфиги", Red, DeleteConfigs),
        Button("Удалить media_source и campain", Green, DeleteUserTracker),
        Toggle("Использовать локальное время", LocalPrefsKeys.DebugUseLocalTime, ReloadOnClose),
        Toggle("Показать консоль", _mobileConsoleIsVisible, SetMobileConsole),
        Button("Тестовый Non-fatal", BrightYellow, CheatPanelDialogController.TestNonFatal),
    ];

    private static void SetFPSCounterValue(bool isOn)
    {
        if (isOn)
        {
            Host.Current.Scenes.Kept.Add(new FpsCounter());
        }
        else
        {
            // With no counter present this does nothing.
            FpsCounter?.Destroy();
        }
    }

    /// <summary>Letters without any room could not be traced.</summary>
    private static void SetLetterRadius(string text)
    {
        // The decimal sign follows the current culture, so "12,5" is 12.5 where a comma is used.
        // Unreadable text, zero and negative numbers leave the stored radius as it was.
        if (float.TryParse(text, CultureInfo.CurrentCulture, out float radius) && radius > 0)
        {
            DataServices.Local.SetFloat(LocalPrefsKeys.GameFieldRadius, radius);
        }
    }

    private static void DeleteUserTracker()
    {
        AnalyticsController.Instance.SetCampaign("");
        AnalyticsController.Instance.SetMediaSource("");
    }

    /// <summary>While one of the two is on, the other is hidden.</summary>
    private IEnumerable<UIElementRootConfig> ForceAdsToggles()
    {
        (string Text, string Key)[] both = [(ForceShowAdsText, LocalPrefsKeys.DebugForceAds), (ForceDisableAdsText, LocalPrefsKeys.DebugForceDisableAds)];
        (string Text, string Key)[] on = Array.FindAll(both, static one => DataServices.Local.GetBool(one.Key));
        // With neither stored, both rows appear. Once DebugForceAds is on, only its row is left,
        // and switching it off brings both back, because the callback rebuilds the tab after the
        // value is saved.
        return (on.Length > 0 ? on : both).Select(one => Toggle(one.Text, one.Key, DialogController.ShowActivePanel));
    }

    /// <summary>The player's data goes too.</summary>
    private void ResetGame()
    {
        // Preferences and saved configurations are separate stores, so both have to be cleared
        // before the game ends.
        Host.Current.Preferences.StartAnew();
        // Entries of the list that are not remote settings are filtered out, having no saved
        // configuration to delete here.
        foreach (BaseRemoteConfigSettings settings in GameSettings.Instance.SettingsList.OfType<BaseRemoteConfigSettings>())
        {
            CheatPanelDialogController.DeleteRemoteSettings(settings);
        }
        DialogController.ExitGame();
    }

    private void DeleteConfigs()
    {
        // Deleting a missing directory would throw. The restart is requested only if there was
        // something to delete.
        if (Directory.Exists(RemoteConfigManager.SettingsDirectory))
        {
            ReloadOnClose();
            Directory.Delete(RemoteConfigManager.SettingsDirectory, recursive: true);
        }
    }

    private void SetMobileConsole(bool isVisible)
    {
        _mobileConsoleIsVisible = isVisible;
        MobileConsole.SetVisible(isVisible);
    }
}
