namespace Norvale.Screens;

/// <summary>Hears which letters of the wheel the pointer comes to.</summary>
public interface IGameCharacterListener
{
    /// <returns>The same letter.</returns>
    GameAlphabetCharacterController OnCharEnter(GameAlphabetCharacterController character);
}
