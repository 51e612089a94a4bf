using System.Globalization;
using Kiln;

namespace Platform.Java;

/// <summary>
/// Stands in for the Java side of a phone: the few classes that the game asks, answering what the host and the build know.
/// </summary>
public sealed class JavaBridge
{
    /// <summary>Holds the activity that the game runs in.</summary>
    public const string PlayerClass = "com.kiln.player.KilnPlayer";

    /// <summary>Calls an object of the game back, which keeps some phones from failing at the first real call.</summary>
    public const string ProxyRunnerClass = "com.quenmark.android.nor.vale.RunAndroidJavaProxy";

    private static readonly HostLocal<JavaBridge> One = new(static () => new JavaBridge());

    private JavaBridge()
    {
        JavaObject packageManager = new() { Methods = { ["getPackageInfo"] = arguments => PackageInfo((string)arguments[0]!) } };
        JavaObject activity = new() { Methods = { ["getPackageManager"] = _ => packageManager } };
        Classes[PlayerClass] = new JavaClass { Fields = { ["currentActivity"] = activity } };
        Classes["android.os.Build$VERSION"] = new JavaClass
        {
            Fields =
            {
                ["BASE_OS"] = Host.Current.Device.OperatingSystem,
                ["SDK"] = Environment.OSVersion.Version.Major.ToString(CultureInfo.InvariantCulture),
            },
        };
        Classes[ProxyRunnerClass] = new JavaClass
        {
            Methods = { ["InvokeCallbackAsWorkaround"] = static arguments => ((JavaObject)arguments[0]!).Call<object?>("Init") },
        };
    }

    public static JavaBridge Current => One.Value;

    public Dictionary<string, JavaClass> Classes { get; } = [];

    public JavaClass FindClass(string name) =>
        Classes.GetValueOrDefault(name) ?? throw new TypeLoadException($"No Java class is called {name}.");

    private static JavaObject PackageInfo(string package)
    {
        if (package != Host.Current.Device.AppId)
        {
            throw new ArgumentException($"No package is called {package}.", nameof(package));
        }
        _ = int.TryParse(Host.Current.Packaged.ReadText("utils_version"), CultureInfo.InvariantCulture, out int build);
        return new JavaObject { Fields = { ["versionCode"] = build } };
    }
}
