using Kiln;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Tells the device what the game needs. A window always takes one pointer at a time and draws as often as the screen.</summary>
public sealed class AppSettingsManager : ISystem
{
    public Task Setup()
    {
        Host.Current.Device.StaysAwake = true;
        return Task.CompletedTask;
    }
}
