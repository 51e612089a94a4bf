namespace QuenMark.Utils;

public static class Consts
{
    public const char Separator = ',';

    /// <summary>Begins the name of a picture that ships with the program.</summary>
    public const char StreamingAssetsPrefix = '$';

    /// <summary>More tries than this with the same wrong word, and the game says that it is none.</summary>
    public const int MaxTryWrongWordCount = 1;

    public const int MaxTryWrongWordLengthCount = 2;

    public const int HintsTutorialMaxTryWrongWordCount = 3;

    /// <summary>From this length on, a wrong word spoils a perfect level.</summary>
    public const int MinBonusWordLength = 3;

    /// <summary>To the neighbours of a cell, the straight ones first.</summary>
    public static readonly IReadOnlyList<(int X, int Y)> DirectionSteps =
        [(0, 1), (1, 0), (-1, 0), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];
}
