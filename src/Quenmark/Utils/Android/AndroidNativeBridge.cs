/*
 * Reads the Android version from static fields of the Java class `android.os.Build$VERSION`. Both
 * readers go through the wrapper that Found holds, and what fails in Java reaches their caller.
 */
using Kiln;

namespace QuenMark.Utils;

public static class AndroidNativeBridge
{
    /// <summary>The version of the operating system.</summary>
    public static class AndroidVersion
    {
        private static readonly HostLocal<AndroidNativeBridgeClass> Found =
            new(static () => new AndroidNativeBridgeClass("android.os.Build$VERSION"));

        public static AndroidNativeBridgeClass GetVersionClass() => Found.Value;

        public static string GetBaseOS() => GetVersionClass().GetStatic<string>("BASE_OS");

        /// <summary>
        /// The API level as text, like "33", because this Java field is a string.
        /// </summary>
        public static string GetSDK() => GetVersionClass().GetStatic<string>("SDK");
    }
}
