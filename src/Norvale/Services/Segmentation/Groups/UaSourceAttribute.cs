/*
 * Holds the campaign and network of the player as two texts, to be read one by one, since the
 * group's own value is empty.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>Where the player came from.</summary>
public sealed class UaSourceAttribute : AttributeGroup<string>
{
    public const string Campain = "Campain";
    public const string Network = "Network";

    public UaSourceAttribute(string key) : base(key)
    {
        Combine(static key => new StringAttribute(key), Campain, Network);
    }

    public override string GetValue() => "";
}
