using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.RemoteConfig;
using Norvale.Services;

namespace Norvale.Tests;

public sealed class EmptyValuesTests
{
    /// <summary>Values are not checked for what they leave out, and the next start has them again. One that stops the game would lock the player out.</summary>
    [Fact]
    public void ALevelCanBePlayedWhateverTheValuesLack()
    {
        using HeadlessHost host = new();
        using StartedGame game = new(host, () =>
        {
            StartedGame.BeAt(20);
            string[] files = Directory.GetFiles(Path.Combine(host.Packaged.Folder, "Settings"), "nv_*.json", SearchOption.AllDirectories);
            DataServices.Local.SetObject(RemoteConfigManager.FirebaseSavedValuesKey, new RemoteConfigValuesInfo
            {
                Values = files.ToDictionary(static file => Path.GetFileNameWithoutExtension(file), static file => new JObject(JObject.Parse(File.ReadAllText(file)).Last!).ToString()),
            });
        });
        Assert.False(GameSettings.Instance.ComboSettings.Enabled); // the values did arrive
        game.PlayLevel();
    }
}
