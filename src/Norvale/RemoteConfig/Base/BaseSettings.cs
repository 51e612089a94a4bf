using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>One object of the <see cref="GameSettings"/>.</summary>
public abstract class BaseSettings
{
    /// <summary>The registry, for settings that look at others.</summary>
    [JsonIgnore]
    public GameSettings AllSettings { get; private set; } = null!;

    public virtual Task Initialize() => Task.CompletedTask;

    /// <param name="cache">At the start: take what was saved, for nothing was fetched yet.</param>
    public abstract Task Update(bool cache);

    public virtual void SetGameSettingsInfo(GameSettings gameSettings) => AllSettings = gameSettings;
}
