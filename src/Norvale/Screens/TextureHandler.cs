/*
 * Blurs textures with a strength that Setup reads from a packaged config, so Setup must have
 * finished before Blur is called.
 */
using Kiln;
using Newtonsoft.Json;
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
        string path = GameDataExplorer.Resources.Paths.GetGameDataConfigPath(TextureHandlerConfig.DefaultConfigName);
        // A missing config stops the setup here with its path, not later in Blur.
        string config = Host.Current.Packaged.ReadText(path) ?? throw new FileNotFoundException($"{path} is not packaged.");
        _config = JsonConvert.DeserializeObject<TextureHandlerConfig>(config)!;
    }

    /// <summary>
    /// Landscapes have their own way of softening; both ways use the same sigma.
    /// </summary>
    public Art Blur(Art texture) => texture is LandscapeArt landscape ? landscape.Soften(_config.BlurSigma) : texture.Blurred(_config.BlurSigma);
}
