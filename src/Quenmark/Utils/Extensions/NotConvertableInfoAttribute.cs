namespace QuenMark.Utils;

/// <summary>Marks settings whose items stay as they are configured.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotConvertableInfoAttribute : Attribute;
