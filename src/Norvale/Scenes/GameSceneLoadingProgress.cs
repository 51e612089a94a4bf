/*
 * Maps the progress of GameSceneBootstrap onto the last third of the loading bar, until
 * GameSceneController releases it after the first screen has started.
 */
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Moves the loading bar on from where the first scene left it.</summary>
public sealed class GameSceneLoadingProgress : BaseMonoSystem<GameSceneLoadingProgress>
{
    private const float ProgressOfIntro = 2 / 3f;

    public required LoadingScreen LoadingScreen { get; init; }

    public required GameSceneBootstrap Bootstrap { get; init; }

    public override Task Setup()
    {
        LoadingScreen.HideSystemName();
        return base.Setup();
    }

    /// <summary>
    /// Half of the setup gives 0.5 / 3 + 2 / 3, about 0.83. The cap keeps float rounding from
    /// passing 1.
    /// </summary>
    protected override void OnFrame(float seconds) =>
        LoadingScreen.UpdateProgress(MathF.Min(Bootstrap.Progress / 3 + ProgressOfIntro, 1), Bootstrap.System);
}
