namespace Norvale.Screens;

/// <summary>How soft the scenery is while something else matters.</summary>
/// <param name="BlurSigma">In canvas units.</param>
public sealed record TextureHandlerConfig(float BlurSigma)
{
    public const string DefaultConfigName = "TextureHandlerSettings";
}
