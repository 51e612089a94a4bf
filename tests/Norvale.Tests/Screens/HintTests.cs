using System.Numerics;
using Norvale.Data;
using Norvale.Modules.Vfx;
using Norvale.Screens;
using Norvale.Tests.Scenes;
using QuenMark.Utils.KilnData;
using CharacterState = Norvale.Screens.CrosswordCharacterController.CharacterState;

namespace Norvale.Tests.Screens;

public sealed class HintTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    private static HintsData Hints => PlayerInventory.Instance.CloudPlayerData.Hints;

    private static IEnumerable<CrosswordCharacterController> OpenCells =>
        Crossword.CharacterCellsList.Where(static cell => cell.State != CharacterState.Default);

    [Fact]
    public void PlanesSpreadOverTheWordsAndCostOne()
    {
        using StartedGame game = AtLevel(990);
        Hints.SetHintCount(PlayerItem.Plane, 3);
        game.Host.Tap(Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Plane));
        game.Host.Step();
        Assert.Equal((5, 2), (OpenCells.Count(), Hints.HintCount(PlayerItem.Plane)));
        Assert.All(OpenCells, static cell => Assert.Empty(cell.ShownCharacter)); // the planes are still on their way
        game.Host.StepFor(5);
        Assert.All(OpenCells, static cell => Assert.NotEmpty(cell.ShownCharacter));
        Assert.True(Crossword.LevelInfo.Words.Count(static word => word.HintPositions.Contains(0)) >= 4);
    }

    [Fact]
    public void TheLastPlaneWinsTheLevelOnceItHasLanded()
    {
        using StartedGame game = AtLevel(40);
        int level = Player.Screen.LevelInfo.LevelId;
        while (Player.Screen.State == GameScreenController.GameState.Default)
        {
            Player.Screen.UseHint(PlayerItem.Plane, free: true);
            game.Host.Step();
        }
        Assert.Contains(Crossword.CharacterCellsList, static cell => cell.ShownCharacter.Length == 0);
        game.Host.StepUntil(static () => Crossword.CharacterCellsList.TrueForAll(static cell => cell.ShownCharacter.Length > 0));
        Assert.Equal(level, Player.Screen.LevelInfo.LevelId);
    }

    [Theory]
    [InlineData(-1.9f, 3.2f)]
    [InlineData(1.9f, -3.2f)]
    public void APlaneComesFromTheFarSide(float target, float start) =>
        Assert.Equal(start, GameHintPlaneVfx.CalculateStartPosition(new Vector2(target, 1), new MinMaxData(-2.6f, 2.6f), 0.5f).X, 0.001f);

    private static StartedGame AtLevel(int level, Action? prepare = null)
    {
        StartedGame game = new(prepare: () =>
        {
            StartedGame.BeAt(level);
            prepare?.Invoke();
        });
        StartedGame.Router.ShowGameScreen(null, animated: false, forceReinit: false);
        StartedGame.Router.OnLoadingDialogClosed();
        game.Host.StepFor(0.5f);
        return game;
    }
}
