using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using QuenMark.Utils;
using QuenMark.Utils.Helpers;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Screens;

/// <summary>Finds the picture behind the screens, and remembers which one it was.</summary>
public sealed class ChaptersDataProvider : BaseMonoSystem<ChaptersDataProvider>
{
    /// <summary>Marks the pictures that ship with the game.</summary>
    public const char StreamingAssetsPrefix = '$';

    public const string CurrentBackgroundSourceKey = "_ChapterCurrentBackgroundSource";
    public const string LastSuccessfullyLoadedBackgroundSourceKey = "_LastSuccessfullyLoadedBackgroundSourceKey";

    private const string TexturesFolder = "Textures";

    /// <summary>As many as two countries have. Each takes a megabyte.</summary>
    private const int MostLandscapes = 6;

    /// <summary>Those that were asked for last, the latest at the end: a second one of the same picture would be painted again.</summary>
    private readonly List<(string Source, Task<Art?> Picture)> _landscapes = [];

    private string _lastLoadedTextureSource = "";
    private Art? _lastLoadedSourceTexture;

    /// <summary>Shown as long as nothing else was, and when everything else is missing.</summary>
    public string FirstBackgroundStreamingAssetsName { get; init; } = "$mexico-1";

    /// <summary>What is on the screen is the picture that should be there.</summary>
    public bool ActualBackgroundLoaded { get; set; }

    public string CurrentBackgroundSource
    {
        get => Host.Current.Preferences.GetText(CurrentBackgroundSourceKey, FirstBackgroundStreamingAssetsName);
        set => Host.Current.Preferences.SetText(CurrentBackgroundSourceKey, value);
    }

    public string LastSuccessfullyLoadedBackgroundSource
    {
        get => Host.Current.Preferences.GetText(LastSuccessfullyLoadedBackgroundSourceKey, FirstBackgroundStreamingAssetsName);
        set => Host.Current.Preferences.SetText(LastSuccessfullyLoadedBackgroundSourceKey, value);
    }

    public static bool IsStreamingAsset(string source) => source.StartsWith(StreamingAssetsPrefix);

    /// <summary>
    /// Reading and painting a landscape takes longer than a frame. Another thread does it here for one that will soon be needed.
    /// </summary>
    /// <param name="hosted">What came from the web, for a picture that does not ship with the game.</param>
    public void Prepare(string source, Art? hosted = null)
    {
        if (hosted is null && !IsStreamingAsset(source))
        {
            return;
        }
        (Vector2 size, float pixelScale) = (Host.Current.Stage.Size, Host.Current.PixelScale);
        Keep(source, () => Task.Run(() =>
        {
            Art? picture = Load(source, hosted);
            picture?.Prepare(size, pixelScale);
            if (picture is not null && !TextureHandler.IsNull)
            {
                TextureHandler.Instance.Blur(picture).Prepare(size, pixelScale);
            }
            return picture;
        }));
    }

    /// <summary>A damaged picture counts as missing.</summary>
    public Art? TryLoadStreamingAsset(string source) => IsStreamingAsset(source) ? GetLandscape(source, hosted: null) : null;

    /// <summary>Downloads nothing; takes the last picture that was there, or the first one, when the current one is not.</summary>
    public Art? GetCurrentChapterBackground(out bool isFallback, out bool isInBuild)
    {
        string source = CurrentBackgroundSource;
        (isFallback, isInBuild) = (false, false);
        if (_lastLoadedTextureSource == source)
        {
            return _lastLoadedSourceTexture;
        }
        if (Find(source, out isInBuild) is { } texture)
        {
            (_lastLoadedTextureSource, _lastLoadedSourceTexture) = (source, texture);
            return texture;
        }
        isFallback = true;
        if (Find(LastSuccessfullyLoadedBackgroundSource, out isInBuild) is { } last)
        {
            return last;
        }
        isInBuild = true;
        return TryLoadStreamingAsset(FirstBackgroundStreamingAssetsName);
    }

    /// <summary>To be put into a picture of any size.</summary>
    public Art? GetCurrentChapterBackgroundAsSprite() => GetCurrentChapterBackground(out _, out _);

    public void GetCurrentChapterBackgroundFromCallback(Action<WebFileInfo> response) =>
        WebFileLoader.Instance.GetTexture(CurrentBackgroundSource, loadSequentially: false, response);

    /// <summary>Calls when the picture is there: now if it ships with the game, never if there is none.</summary>
    public void GetStageBackgroundSpriteFromCallback(ChapterStageInfo stage, Action<Art> response) => GetStageBackgroundTextureFromCallback(stage, texture =>
    {
        if (texture is not null)
        {
            response(texture);
        }
    });

    /// <summary>The same, but tells also of a picture that could not be downloaded.</summary>
    public void GetStageBackgroundTextureFromCallback(ChapterStageInfo stage, Action<Art?> response)
    {
        string source = stage.ReadyBackSource;
        if (!IsStreamingAsset(source))
        {
            WebFileLoader.Instance.GetTexture(source, loadSequentially: false, info => TakeStageBackground(stage, info, response));
        }
        else if (TryLoadStreamingAsset(source) is { } texture)
        {
            response(texture);
            TrySaveSuccessfulSource(stage, texture, source);
        }
    }

    /// <summary>Remembers the picture for a start at which the current one is missing.</summary>
    public void TrySaveSuccessfulSource(ChapterStageInfo stage, Art? texture, string source)
    {
        if (texture is not null && stage == GameLogic.Instance.Chapters.GetCurrentStage(out _, out _, 0))
        {
            LastSuccessfullyLoadedBackgroundSource = source;
        }
    }

    private void TakeStageBackground(ChapterStageInfo stage, WebFileInfo info, Action<Art?> response)
    {
        response(info.Texture is null ? null : GetLandscape(stage.ReadyBackSource, info.Texture));
        ChaptersDataLoader.TrackSaveFailure(stage, info);
        if (info.FileSaveErrorMessage.Length == 0 && WebFileLoader.IsInFileSystem(stage.ReadyBackSource))
        {
            TrySaveSuccessfulSource(stage, info.Texture, stage.ReadyBackSource);
        }
    }

    protected override void OnCreated() => Prepare(CurrentBackgroundSource);

    private Art? GetLandscape(string source, Art? hosted) => Keep(source, () => Task.FromResult(Load(source, hosted))).GetAwaiter().GetResult();

    private Task<Art?> Keep(string source, Func<Task<Art?>> load)
    {
        int place = _landscapes.FindIndex(kept => kept.Source == source);
        Task<Art?> picture = place < 0 ? load() : _landscapes[place].Picture;
        if (place >= 0 || _landscapes.Count == MostLandscapes)
        {
            _landscapes.RemoveAt(Math.Max(place, 0));
        }
        _landscapes.Add((source, picture));
        return picture;
    }

    private static Art? Load(string source, Art? hosted)
    {
        try
        {
            bool isBareName = source.AsSpan().IndexOfAny('/', '\\') < 0;
            Art? picture = hosted ?? (isBareName ? FileHelper.GetStreamingAssetsTextureInOneFrame(source[1..], TexturesFolder) : null);
            return picture is null or SvgArt { IsDamaged: true } ? null : new LandscapeArt(picture);
        }
        catch (InvalidDataException failure)
        {
            Host.Current.Log.Write(failure);
            return null;
        }
    }

    private Art? Find(string source, out bool isInBuild)
    {
        Art? packaged = TryLoadStreamingAsset(source);
        isInBuild = packaged is not null;
        return packaged ?? (WebFileLoader.Instance.TryGetLocalTexture(source).Texture is { } hosted ? GetLandscape(source, hosted) : null);
    }
}
