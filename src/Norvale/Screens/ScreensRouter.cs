using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>Owns the full screens and switches between them.</summary>
public sealed class ScreensRouter : BaseMonoSystem<ScreensRouter>
{
    /// <summary>The first screen is there and the loading screen has gone.</summary>
    public bool IsScreenReady { get; set; }

    /// <summary>Opens the first screen.</summary>
    public void GameStart()
    {
    }
}
