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
        await base.Setup();
        _config = Host.Current.Packaged.LoadJson<TextureHandlerConfig>(
            GameDataExplorer.Resources.Paths.GetGameDataConfigPath(TextureHandlerConfig.DefaultConfigName));
    }

    public Art Blur(Art texture) => texture is LandscapeArt landscape ? landscape.Soften(_config.BlurSigma) : texture.Blurred(_config.BlurSigma);
}
