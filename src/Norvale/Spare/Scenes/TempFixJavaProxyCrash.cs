using Kiln;
using Platform.Java;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>For phones that fail when Java calls the game for the first time: here it does so before anything depends on it.</summary>
public static class TempFixJavaProxyCrash
{
    /// <summary>What fails in Java reaches the caller.</summary>
    public static void Fix() => new AndroidNativeBridgeClass(JavaBridge.ProxyRunnerClass).CallStatic("InvokeCallbackAsWorkaround", new InitCallback());
}

/// <summary>Java knows it as com.quenmark.android.nor.vale.InitCallback.</summary>
public sealed class InitCallback : JavaObject
{
    public InitCallback() => Methods[nameof(Init)] = _ =>
    {
        Init();
        return null;
    };

    public void Init() => Host.Current.Log.Write($"==== Init {nameof(TempFixJavaProxyCrash)} ====");
}
