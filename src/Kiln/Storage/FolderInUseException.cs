namespace Kiln;

/// <summary>Another copy of the game has the folder. Two would spoil each other's progress.</summary>
public sealed class FolderInUseException(string folder)
    : Exception($"The game is running already.\nLook for its window.\n\nIt uses the folder\n{folder}");
