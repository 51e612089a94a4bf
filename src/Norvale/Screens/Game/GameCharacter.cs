namespace Norvale.Screens;

/// <summary>The places where a letter can stand.</summary>
public enum GameCharacter
{
    Alphabet,
    Crossword,
    CurrentWord,
    CrosswordEmpty,
}
