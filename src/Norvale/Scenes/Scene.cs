namespace Norvale.Scenes;

/// <summary>The names of the game's scenes.</summary>
public static class Scene
{
    public const string Intro = "IntroScene";
    public const string Game = "GameScene";
}
