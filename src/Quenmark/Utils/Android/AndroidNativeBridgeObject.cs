using Platform;

namespace QuenMark.Utils;

public sealed class AndroidNativeBridgeObject(JavaObject? nativeObject) : AndroidNativeBridgeGeneric<JavaObject>(nativeObject);
