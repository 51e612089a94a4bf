using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

public static class OfferPictures
{
    /// <summary>
    /// Loads the pictures that lie on the web. Packaged ones are found once an offer shows them, so no offer waits for them.
    /// </summary>
    public static void LoadAdditionalFiles(this BaseRemoteConfigSettings settings) => settings.CollectWebFilesAndStartLoad(static file =>
        file.FileLoadDisabled |= file is SpriteWebFile { Source: null or "" });
}
