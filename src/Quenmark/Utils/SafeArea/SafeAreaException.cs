/*
 * Replaces a margin by a fixed number if the device's model is listed for that side, and otherwise
 * hands it back unchanged. BaseScreenHelper sends the margins it stores through here.
 */
using Kiln;

namespace QuenMark.Utils;

/// <summary>Devices that are known to report a wrong margin, and the right one.</summary>
public static class SafeAreaException
{
    /// <summary>
    /// The keys must match Device.Model exactly, including case.
    /// </summary>
    private static readonly Dictionary<string, float> TopExceptions = [];
    private static readonly Dictionary<string, float> BottomExceptions = new() { ["samsung SM-A115M"] = 25 };
    private static readonly Dictionary<string, float> LeftExceptions = [];
    private static readonly Dictionary<string, float> RightExceptions = [];

    public static float CheckTopOffset(float offset) => Check(TopExceptions, offset);

    public static float CheckBottomOffset(float offset) => Check(BottomExceptions, offset);

    public static float CheckLeftOffset(float offset) => Check(LeftExceptions, offset);

    public static float CheckRightOffset(float offset) => Check(RightExceptions, offset);

    /// <summary>
    /// On the listed model, a bottom margin of 0 or 80 comes out as 25, while its top stays as
    /// reported.
    /// </summary>
    private static float Check(Dictionary<string, float> exceptions, float offset) =>
        exceptions.GetValueOrDefault(Host.Current.Device.Model, offset);
}
