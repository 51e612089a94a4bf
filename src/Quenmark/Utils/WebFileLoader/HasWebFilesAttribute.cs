namespace QuenMark.Utils.WebFileLoader;

/// <summary>The object in the field, or those in its list or map, hold web files of their own.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class HasWebFilesAttribute : Attribute;
