/*
 * Loads a picture through WebFileLoader and cuts it by a border if one is set. LoadFile takes the
 * default when there is no source, else it goes through LoadSprite; both ways end in SetLoaded,
 * which stores the picture and raises the event. Set the sources and the border before loading,
 * since they are read at that time.
 */
using System.Numerics;
using Kiln;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>A picture of the web, with a packaged one in its place until it has come.</summary>
public class SpriteWebFile : WebFile<Art>
{
    /// <summary>
    /// The sliced default with the texture and border it was made from; a change of either makes it
    /// stale.
    /// </summary>
    private (Art Texture, Vector4 Border, Art Sliced)? _slicedDefault;

    public SpriteWebFile()
    {
    }

    public SpriteWebFile(string? defaultSource) => DefaultSource = defaultSource;

    public SpriteWebFile(Vector4 borderForSlice) => BorderForSlice = borderForSlice;

    public SpriteWebFile(string? defaultSource, Vector4 borderForSlice) => (DefaultSource, BorderForSlice) = (defaultSource, borderForSlice);

    public string? DefaultSource { get; set; }

    /// <summary>
    /// The parts that keep their size while the middle stretches: left, bottom, right, top. Zero stretches the whole picture.
    /// </summary>
    public Vector4 BorderForSlice { get; set; }

    private bool IsSliced => BorderForSlice.LengthSquared() >= 1e-10f;

    public override void LoadFile()
    {
        if (string.IsNullOrEmpty(Source))
        {
            // Without a source the default counts as the loaded file, even when it is null, and
            // the event is still raised.
            SetLoaded(GetDefault());
        }
        else
        {
            LoadSprite(Source, info => SetLoaded(info.Sprite));
        }
    }

    public void LoadSprite(string source, Action<WebFileInfo> response)
    {
        if (string.IsNullOrEmpty(source))
        {
            // The response is not called for an empty source, so a caller must not wait for it.
            return;
        }
        if (!IsSliced)
        {
            WebFileLoader.Instance.GetSprite(source, LoadSequentially, response, LoadPriority);
            return;
        }
        // The border is read when the texture arrives, not when it is asked for.
        WebFileLoader.Instance.GetTexture(source, true, info => response(info with { Sprite = Slice(info.Texture) }), LoadPriority);
    }

    public override Art? GetDefault()
    {
        if (string.IsNullOrEmpty(DefaultSource))
        {
            return null;
        }
        Art? sprite = WebFileLoader.Instance.TryGetLocalSprite(DefaultSource).Sprite;
        if (!IsSliced || sprite is null)
        {
            return sprite;
        }
        // Kept, because each new one would be painted again.
        if (_slicedDefault is not { } kept || kept.Texture != sprite || kept.Border != BorderForSlice)
        {
            // Slice gives null only for a null texture, which was ruled out above.
            _slicedDefault = kept = (sprite, BorderForSlice, Slice(sprite)!);
        }
        return kept.Sliced;
    }

    /// <summary>
    /// The vector's order differs from that of the insets: (1, 2, 3, 4) means left 1, bottom 2,
    /// right 3, top 4.
    /// </summary>
    private Art? Slice(Art? texture) =>
        texture?.Sliced(new Insets(BorderForSlice.X, BorderForSlice.Z, Top: BorderForSlice.W, Bottom: BorderForSlice.Y));

    private void SetLoaded(Art? sprite)
    {
        // Stored before the event, so that listeners find the new picture in LoadedFile.
        LoadedFile = sprite;
        CallFileLoadedEvent();
    }
}
