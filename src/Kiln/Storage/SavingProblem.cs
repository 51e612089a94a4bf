namespace Kiln;

public enum SavingProblem
{
    None = 0,
    DiskFull = 1,

    /// <summary>Nobody may write where the player's things lie: all of this session will be lost.</summary>
    FolderLocked = 2,

    /// <summary>Something else, told in the log.</summary>
    Other = 3,
}
