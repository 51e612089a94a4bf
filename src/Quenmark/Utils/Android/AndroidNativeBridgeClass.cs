/*
 * Finds a Java class by its name and leaves all calls to the base class.
 */
using Platform.Java;

namespace QuenMark.Utils;

public sealed class AndroidNativeBridgeClass(string className)
    : AndroidNativeBridgeGeneric<JavaClass>(JavaBridge.Current.FindClass(className));
