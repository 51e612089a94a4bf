using Kiln;
using Norvale.Data;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>Makes the soft copies of the scenery.</summary>
public sealed class TextureHandler : BaseSystem<TextureHandler>
{
    private TextureHandlerConfig _config = null!;

    public override async Task Setup()
    {
        _config = Host.Current.Packaged.LoadJson<TextureHandlerConfig>(
            GameDataExplorer.Resources.Paths.GetGameDataConfigPath(TextureHandlerConfig.DefaultConfigName));
        await base.Setup(); // from here on, the thread that paints the first landscape uses it
    }

    public Art Blur(Art texture) => texture is LandscapeArt landscape ? landscape.Soften(_config.BlurSigma) : texture.Blurred(_config.BlurSigma);
}
