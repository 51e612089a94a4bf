namespace Norvale.Screens;

/// <summary>What a traced word turned out to be.</summary>
public enum SelectWordResult
{
    None = 0,
    Correct = 1,
    Wrong = 2,
    AlreadyFound = 3,
    BonusWord = 4,
}
