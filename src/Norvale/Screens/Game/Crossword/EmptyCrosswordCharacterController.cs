namespace Norvale.Screens;

/// <summary>Fills a place of the crossword that no word covers.</summary>
public sealed class EmptyCrosswordCharacterController : CrosswordCharacterController
{
    public override object GetKey() => GameCharacter.CrosswordEmpty;

    public override void Setup(string character)
    {
    }
}
