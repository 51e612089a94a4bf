/*
 * Checks how LevelInfo reads a level's words, letters and positions, and how WordInfo finds closed
 * letters and the place to point at. Levels.Make builds small levels from lines of word, column,
 * row and an optional h. The configured game is created for each test and also gives the stage for
 * the cells.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using QuenMark.Utils.KilnData;

namespace Norvale.Tests;

public sealed class LevelInfoTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ReadsWordsAndTheLettersThatTheyNeed()
    {
        // Without h a word runs along x, with h along y: the third letter of "eat" is at (2, 2).
        // Each letter is kept as often as the neediest word uses it, so "tree" brings two e. The
        // blank and the capital in " Late" are dropped.
        LevelInfo level = Levels.Make(5, 4, "tree 0 0", "eat 2 0 h", " Late 1 3");
        Assert.Equal("aeelrt", string.Concat(level.Characters.Order()));
        Assert.Equal(["tree", "eat", "late"], level.Words.Select(static word => word.Word));
        Assert.Equal(new IntVector2(2, 2), level.Words[1].CharacterPosition(2));
        Assert.Equal(new IntVector2(3, 3), level.Words[2].CharacterPosition(2));
        Assert.Equal("en_base_0.3", level.CorrectId);
    }

    /// <summary>
    /// "tree" and "eat" share the e at (2, 0), so neither is separate. "at" in row 3 touches no
    /// word, and a word on its own counts as separate too.
    /// </summary>
    [Theory]
    [InlineData(false, "tree 0 0", "eat 2 0 h")]
    [InlineData(true, "tree 0 0", "eat 2 0 h", "at 0 3")]
    [InlineData(true, "tree 0 0")]
    public void FindsAWordThatCrossesNoOther(bool expected, params string[] words) =>
        Assert.Equal(expected, Levels.Make(5, 4, words).HasSeparateWord());

    /// <summary>Such a level would stop the game each time it is opened.</summary>
    [Theory]
    [InlineData(3, "tree 0 0")]
    [InlineData(4, "tree 2147483647 0")]
    [InlineData(60_000, "tree 0 0")]
    public void ARememberedLevelWhoseWordsOrSizeCannotBeRightIsReadFromThePackAgain(int size, string word) =>
        Assert.DoesNotContain("tree", Levels.Make(size, size, "eat 0 0", word).Words.Select(static word => word.Word));

    /// <summary>
    /// In "cat" with letter 0 open and a reward on 1, the first closed letter is 1. The overload
    /// with the out value skips the reward, gives 2 and reports 1 as passed over. Where nothing is
    /// left, the result is -1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0 }, new[] { 1 }, 1, 2, 1)]
    [InlineData(new[] { 0, 2 }, new[] { 1 }, 1, -1, 1)]
    [InlineData(new[] { 0, 1, 2 }, new int[0], -1, -1, -1)]
    public void FindsTheNextClosedLetter(int[] open, int[] rewards, int first, int firstWithoutReward, int passedOver)
    {
        WordInfo word = Levels.Make(3, 3, "cat 0 0").Words[0];
        word.HintPositions.UnionWith(open);
        word.RewardPositions.UnionWith(rewards);
        Assert.Equal(first, word.GetFirstUnguessedCharacterIndex());
        // The call stands first in the tuple, because rewarded has its value just after it.
        Assert.Equal((firstWithoutReward, passedOver), (word.GetFirstUnguessedCharacterIndex(out int rewarded), rewarded));
    }

    /// <summary>
    /// With None the method chooses the direction itself; a wanted one is kept and moves the point
    /// to the other edge, from 2.5 to 1.5. The place to look at is midway between the cells, (0 +
    /// 2) / 2 = 1.
    /// </summary>
    [Theory]
    [InlineData(2, Direction.None, Direction.Down, 2.5f)]
    [InlineData(-2, Direction.None, Direction.Up, -2.5f)]
    [InlineData(2, Direction.Up, Direction.Up, 1.5f)]
    public void WhatSpeaksOfAWordPointsAtItsEdge(float height, Direction wanted, Direction expected, float edge)
    {
        Node[] cells = [Cell(0), Cell(2)];
        WordInfo.GetPointInfoForWord(cells, out Vector2 point, out Direction direction, out Vector2 lookAt, 0.25f, wanted);
        Assert.Equal((expected, new Vector2(0.5f, edge), new Vector2(1, height)), (direction, point, lookAt));

        Node Cell(float column)
        {
            Node cell = new() { Size = new Vector2(Node.UnitsPerWorld), Position = new Vector2(column, height) * Node.UnitsPerWorld };
            _game.Host.Stage.Add(cell);
            return cell;
        }
    }
}
