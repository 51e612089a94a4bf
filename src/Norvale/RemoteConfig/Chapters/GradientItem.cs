using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>One colour of a gradient.</summary>
public sealed class GradientItem
{
    /// <summary>Where it stands, from 0 to 1.</summary>
    [Required, Range(0, 1)] public float Fraction;

    [Required] public string Color = "";
}
