using Kiln;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

public static class OfferPictures
{
    /// <summary>
    /// Loads the pictures that lie on the web. Packaged ones are found once an offer shows them, so no offer waits for them.
    /// </summary>
    /// <param name="loss">As for <see cref="LoadPictures"/>.</param>
    public static void LoadAdditionalFiles(this SaleOffer offer, string loss) =>
        offer.LoadPictures(loss, static file => file.FileLoadDisabled |= file is SpriteWebFile { Source: null or "" });

    /// <summary>What waits for a picture that cannot be had waits for ever, so the log names it.</summary>
    /// <param name="loss">Who does not do what without the picture.</param>
    internal static void LoadPictures(this object holder, string loss, Action<WebFile>? setupBeforeLoad = null) =>
        holder.CollectWebFilesAndStartLoad(file =>
        {
            setupBeforeLoad?.Invoke(file);
            file.OnFileMissing += () => Host.Current.Log.WriteOnce($"{loss} without its picture '{(file as SpriteWebFile)?.Source}'.", LogKind.Warning);
        });
}
