using Extensions.Localization;
using Kiln;
using Newtonsoft.Json;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Localization;
using Platform.RemoteConfig;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Tests;

/// <summary>A game whose settings are those that ship with it, until its cloud service says otherwise.</summary>
internal sealed class ConfiguredGame : IDisposable
{
    private readonly Reports _reports;

    public ConfiguredGame(HeadlessHost? host = null, IRemoteConfigService? service = null)
    {
        _reports = new Reports(host);
        Host.Scenes.Kept.Add(new Localization { Settings = GameLanguages.Settings, ActualLanguageProvider = new ActualLanguageProvider() });
        SetUp(new JobManager());
        SetUp(new WebFileLoader());
        if (service is not null)
        {
            OutsideServices.Current.RemoteConfig = service;
        }
        SetUp(Manager = new RemoteConfigManager());
        SetUp(Settings = new GameSettings());
    }

    public HeadlessHost Host => _reports.Host;

    public RemoteConfigManager Manager { get; }

    public GameSettings Settings { get; }

    /// <summary>What the settings hold now stays in force through later syncs.</summary>
    public static void Keep(BaseRemoteConfigSettings settings)
    {
        Assert.True(settings.GetRemoteConfigSetting(out RemoteConfigSetting? setting));
        RemoteConfigUtils.SaveFile(setting.KeyRemoteConfig, JsonConvert.SerializeObject(settings));
    }

    /// <summary>What the cloud service says now counts in all settings.</summary>
    public void Fetch()
    {
        Host.StepUntil(Manager.Initialize());
        Host.StepUntil(Manager.Fetch());
    }

    public string[] TakeReports() => _reports.Take();

    /// <summary>The program ends; the player comes back.</summary>
    public ConfiguredGame Restart(IRemoteConfigService? service = null) => new(Host.Restart(), service);

    public void Dispose() => _reports.Dispose();

    private void SetUp(ISystem system) => Host.StepUntil(system.Setup());
}
