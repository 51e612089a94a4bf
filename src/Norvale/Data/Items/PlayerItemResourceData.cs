/*
 * JSON supplies only the icon's name; the picture is looked up by it at each access.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.Looks;

namespace Norvale.Data;

/// <summary>What one item looks like.</summary>
public sealed class PlayerItemResourceData
{
    [JsonProperty("Icon")] public string IconName { get; init; } = "";

    [JsonIgnore]
    public Art Icon => Assets.Icon(IconName);
}
