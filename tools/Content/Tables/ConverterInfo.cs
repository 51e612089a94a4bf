using System.Reflection;

namespace Norvale.Content.Tables;

/// <summary>Where a settings class keeps items that can be converted, and what else their conversion needs to know.</summary>
public sealed class ConverterInfo
{
    public Type? ConfigType { get; set; }

    /// <summary>The way from the settings to the items.</summary>
    public List<FieldInfo> MainChain { get; set; } = [];

    public Type? MainType { get; set; }

    public List<List<FieldInfo>> AddChains { get; set; } = [];

    public List<Type> AddTypes { get; set; } = [];
}
