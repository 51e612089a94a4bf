namespace Norvale.Screens;

/// <summary>Listens to which letters of the wheel the pointer reaches.</summary>
public interface IGameCharacterListener
{
    /// <returns>The same letter.</returns>
    GameAlphabetCharacterController OnCharEnter(GameAlphabetCharacterController character);
}
