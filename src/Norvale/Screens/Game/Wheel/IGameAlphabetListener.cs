namespace Norvale.Screens;

/// <summary>Judges the words that the player traces.</summary>
public interface IGameAlphabetListener
{
    /// <summary>Takes the letters off the strip, whatever the word turns out to be.</summary>
    SelectWordResult OnWordSelected(CurrentWordController currentWord);
}
