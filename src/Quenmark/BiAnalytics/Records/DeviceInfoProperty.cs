/*
 * Describes the device's hardware, system version and screen as a nested map. It is built once,
 * with the property, and each event gets the same instance, so receivers must not change it.
 */
using Kiln;

namespace Quenmark.BiAnalytics.Records;

internal sealed class DeviceInfoProperty : BaseProperty<Dictionary<string, object?>>
{
    public override string Key => BiInternalKeys.DeviceInfo;

    public override Dictionary<string, object?> Value { get; } = Describe(Host.Current.Device);

    private static Dictionary<string, object?> Describe(Device device) => new()
    {
        ["device_model"] = device.Model,
        ["gpu"] = device.GraphicsCard,
        ["cpu_type"] = device.Processor,
        ["system_memory_size"] = device.Memory,
        ["graphics_memory_size"] = device.GraphicsMemory,
        ["os_version"] = GetSystemVersion(device.OperatingSystem),
        ["resolution"] = $"{device.ScreenPixels.X:0}x{device.ScreenPixels.Y:0}",
    };

    /// <summary><c>Android OS 13 / API-33</c> gives 13. Other systems have no number that the collector knows.</summary>
    private static string GetSystemVersion(string system)
    {
        // The pattern needs at least two parts, so a name without a slash gives an empty text even
        // on Android. Dropping the spaces also removes the one before the slash, which leaves
        // "androidos13" for the next step to cut.
        string name = system.Split('/') is [string first, _, ..] ? first.ToLowerInvariant().Replace(" ", "") : "";
        return name.StartsWith("androidos", StringComparison.Ordinal) ? name["androidos".Length..] : "";
    }
}
