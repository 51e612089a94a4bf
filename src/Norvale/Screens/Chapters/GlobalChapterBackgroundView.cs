using Kiln;
using Norvale.Looks;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>The scenery behind every screen and dialog.</summary>
public sealed class GlobalChapterBackgroundView : BaseMonoSystem<GlobalChapterBackgroundView>
{
    private const float FirstDuration = 1;

    private readonly List<ChapterBackgroundImageView> _chapterBackgroundImagesPool = [];
    private ChapterBackgroundImageView? _current;

    public GlobalChapterBackgroundView()
    {
        Anchor = Anchor.Fill;
        Layer = Layers.Scenery;
    }

    /// <summary>The picture that shows, out of focus.</summary>
    public Art? BluredScenery => _current?.BluredBackground.Art;

    /// <summary>What hides the switch from one screen to another.</summary>
    public (Art? Left, Art? Right) Clouds => _current?.Background.Art is LandscapeArt landscape ? landscape.Clouds : (null, null);

    private static ChaptersDataProvider Provider => ChaptersDataProvider.Instance;

    public override async Task Setup()
    {
        await base.Setup();
        LoadAndSetupCurrentChapterTexture(withAnimation: false, FirstDuration);
        _current!.BluredBackground.Layer = Layers.LoadingScenery; // hides the screens while they are made
        SetBlur(1);
    }

    public Tween? LoadAndSetupCurrentChapterTexture(bool withAnimation, float duration) =>
        LoadAndSetupCurrentChapterTexture(out _, withAnimation, duration);

    /// <summary>Shows the picture that should be there, or another one until it has come. A fade is returned.</summary>
    public Tween? LoadAndSetupCurrentChapterTexture(out bool isFallbackTexture, bool withAnimation, float duration)
    {
        ChapterBackgroundImageView? old = _current;
        _current = withAnimation || old is null ? TakeFreeView() : old;
        Art? texture = Provider.GetCurrentChapterBackground(out isFallbackTexture, out bool isInBuild);
        Provider.ActualBackgroundLoaded = !isFallbackTexture && texture is not null;
        if (!Provider.ActualBackgroundLoaded && !isInBuild)
        {
            FetchCurrentTexture();
        }
        _current.SetupView(texture, texture is null ? null : TextureHandler.Instance.Blur(texture));
        _current.Background.Prepare(1);
        PrepareCover();
        _current.BringToFront();
        return withAnimation ? FadeIn(_current, old, duration) : null;
    }

    /// <summary>A dialog will soon stand on the soft copy, and clouds may follow.</summary>
    public void PrepareCover()
    {
        _current!.BluredBackground.Prepare(1);
        (_current.Background.Art as LandscapeArt)?.PrepareClouds();
    }

    public void SetBlur(float intensity) => _current!.SetBlur(intensity);

    /// <param name="intensity">0 is sharp, 1 is soft.</param>
    /// <param name="duration">In seconds.</param>
    public Tween PlayBlurAnimation(float intensity, float duration) => _current!.PlayBlurAnimation(intensity, duration);

    public void MoveToScene(Scene scene) => scene.Add(this);

    /// <summary>The loading is over: the soft copy goes back behind the screens.</summary>
    public void SetCanvasOrderToDefaultState() => _chapterBackgroundImagesPool.ForEach(static view => view.BluredBackground.Layer = null);

    /// <summary>Shows it as soon as it is there, unless the game is still loading.</summary>
    private void FetchCurrentTexture() => Provider.GetCurrentChapterBackgroundFromCallback(info =>
    {
        if (info.Texture is not null && !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady)
        {
            LoadAndSetupCurrentChapterTexture(withAnimation: false, FirstDuration);
        }
    });

    private static Tween FadeIn(ChapterBackgroundImageView view, ChapterBackgroundImageView? old, float duration)
    {
        view.Background.Alpha = 0;
        return view.Background.FadeTo(1, duration).WhenCompleted(() => old?.Active = false);
    }

    private ChapterBackgroundImageView TakeFreeView()
    {
        ChapterBackgroundImageView? free = _chapterBackgroundImagesPool.Find(static view => !view.Active);
        if (free is null)
        {
            free = new ChapterBackgroundImageView();
            _chapterBackgroundImagesPool.Add(free);
            Add(free);
        }
        free.Active = true;
        return free;
    }
}
