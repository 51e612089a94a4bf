namespace Norvale.Screens;

/// <summary>The screen on which levels are played.</summary>
public interface IGameScreen
{
    /// <summary>Null until a level is there.</summary>
    IPlayedCrossword? PlayedCrossword { get; }
}
