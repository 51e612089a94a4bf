namespace Norvale.Screens;

/// <summary>The letters, and the strip on which they become a word.</summary>
public sealed record GameAlphabetView(GameAlphabetController GameAlphabetController, CurrentWordController CurrentWordController);
