/*
 * Checks what the game does in answer to a run of found words and to a player who stops entering
 * any. Both tests use the same made level, in which "south", "shot", "host", "thou" and "out" can
 * be found.
 */
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class ProcessorTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    private static int Glow => Player.Screen.AlphabetController.ComboController.VisualComboCount;

    [Fact]
    public void ARunOfWordsGlowsUntilAWrongOneAndIsRemembered()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        List<int> glows = [];
        // The glow starts with the third word in a row: four found words give 0, 0, 1, 2. "so"
        // leaves it at 2, "hust" ends the run, and "out" begins a new one. The best run remembered
        // is therefore 4.
        foreach (string word in (string[])["south", "shot", "host", "thou", "so", "hust", "out"]) // two letters are no try
        {
            player.Enter(word);
            glows.Add(Glow);
            game.Host.StepFor(1);
        }
        Assert.Equal([0, 0, 1, 2, 2, 0, 0], glows);
        ComboInfo best = GameLevelData.Current.ComboInfo!;
        Assert.Equal((39, 4), (best.LevelId, best.MaxComboCount));
    }

    [Fact]
    public void AnIdlePlayerIsShownTheLastWord()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        foreach (string word in (string[])["south", "shot", "host"])
        {
            player.Enter(word);
        }
        // As long as the wait that later brings the frames (14 + 3 seconds), so it shows that time
        // alone is not enough.
        game.Host.StepFor(17);
        Assert.Equal(0, CountFrames()); // two are left
        player.Enter("out");
        game.Host.StepFor(14);
        Assert.Equal(0, CountFrames());
        game.Host.StepFor(3);
        Assert.Equal(Crossword.CharacterCellsList.Count(static cell => cell.IsHintable), CountFrames());

        static int CountFrames() => Crossword.FindAll<Picture>().Count(static picture => picture.Art == Plates.LastWordFrame);
    }
}
