namespace Platform.Java;

/// <summary>A class of the device's Java side, with its static members.</summary>
public sealed class JavaClass : JavaObject;
