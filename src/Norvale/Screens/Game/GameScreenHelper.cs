using Kiln;
using Norvale.Data;

namespace Norvale.Screens;

public static class GameScreenHelper
{
    private static readonly HostLocal<LevelInfo.LevelType> Selected = new(static () => LevelInfo.LevelType.Default);

    /// <summary>The kind of level that the game screen opened last or opens next.</summary>
    public static LevelInfo.LevelType SelectedLevelType
    {
        get => Selected.Value;
        set => Selected.Value = value;
    }

    /// <summary>Has another place and size in a wide window.</summary>
    public static GameAlphabetController Wheel => ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.AlphabetController;
}
