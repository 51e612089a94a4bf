/*
 * Passes a Java object that may be null on to the generic bridge base.
 */
using Platform.Java;

namespace QuenMark.Utils;

public sealed class AndroidNativeBridgeObject(JavaObject? nativeObject) : AndroidNativeBridgeGeneric<JavaObject>(nativeObject);
