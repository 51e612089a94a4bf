using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>One colouring of an encouraging word.</summary>
public sealed class EncouragingColorInfo
{
    public string? TextOutlineColor;

    /// <summary>The gradient behind the word.</summary>
    public List<GradientItem> BackgroundColorMap = [];

    [JsonIgnore]
    public IEnumerable<string> Colors =>
        BackgroundColorMap.Select(static item => item.Color).Concat(TextOutlineColor is null ? [] : [TextOutlineColor]);
}
