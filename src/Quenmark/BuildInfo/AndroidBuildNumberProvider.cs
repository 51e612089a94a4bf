/*
 * Asks Android's package manager, through the current activity, for the app's own package entry
 * and reads its versionCode.
 */
using Kiln;
using Platform.Java;
using QuenMark.Utils;

namespace Quenmark.BuildInfo;

public static class AndroidBuildNumberProvider
{
    public static int GetVersionCode() =>
        new AndroidNativeBridgeClass(JavaBridge.PlayerClass)
            .GetStaticObject("currentActivity")
            .CallObject("getPackageManager")
            .CallObject("getPackageInfo", Host.Current.Device.AppId, 0)
            .Get<int>("versionCode");
}
