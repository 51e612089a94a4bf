using Platform.Java;

namespace QuenMark.Utils;

/// <summary>
/// Talks to a Java class or object. What fails there reaches the caller. The forms that give an object always give a wrapper,
/// also where Java gives nothing.
/// </summary>
public abstract class AndroidNativeBridgeGeneric<T>(T? nativeObject) where T : JavaObject
{
    private readonly T? _nativeObject = nativeObject;

    private T NativeObject => _nativeObject ?? throw new InvalidOperationException("Java gave no object here.");

    public TResult Call<TResult>(string methodName, params object?[] arguments) => NativeObject.Call<TResult>(methodName, arguments);

    public void Call(string methodName, params object?[] arguments) => Call<object?>(methodName, arguments);

    public AndroidNativeBridgeObject CallObject(string methodName, params object?[] arguments) =>
        new(Call<JavaObject?>(methodName, arguments));

    public TResult CallStatic<TResult>(string methodName, params object?[] arguments) => Call<TResult>(methodName, arguments);

    public void CallStatic(string methodName, params object?[] arguments) => Call(methodName, arguments);

    public AndroidNativeBridgeObject CallStaticObject(string methodName, params object?[] arguments) => CallObject(methodName, arguments);

    public TResult Get<TResult>(string fieldName) => NativeObject.Get<TResult>(fieldName);

    public AndroidNativeBridgeObject GetObject(string fieldName) => new(Get<JavaObject?>(fieldName));

    public TResult GetStatic<TResult>(string fieldName) => Get<TResult>(fieldName);

    public AndroidNativeBridgeObject GetStaticObject(string fieldName) => GetObject(fieldName);
}
