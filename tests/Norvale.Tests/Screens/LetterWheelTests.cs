using System.Numerics;
using Kiln;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class LetterWheelTests
{
    // Four letters 100 from the middle: up, right, down and left. The ring reaches from 100 to 200, and its sectors leave
    // 22.5 degrees free at each border (11.25 on each side).
    [Theory]
    [InlineData(0, 100, 0)]
    [InlineData(100, 0, 1)]
    [InlineData(0, -100, 2)]
    [InlineData(-100, 0, 3)]
    [InlineData(0, 61, 0)] // just inside the letter's circle
    [InlineData(0, 60, -1)] // on its rim
    [InlineData(0, 0, -1)]
    [InlineData(0, 199, 0)]
    [InlineData(0, 200, -1)]
    [InlineData(80, 150, 0)] // 28 degrees from the top
    [InlineData(-80, 150, 0)]
    [InlineData(120, 150, -1)] // 39 degrees: between two letters
    [InlineData(150, 80, 1)]
    [InlineData(-150, -80, 3)]
    [InlineData(50, 50, -1)] // before the ring, between the circles
    public void APointTouchesALetterOrNone(float x, float y, int letter)
    {
        using HeadlessHost host = new();
        GameAlphabetCharacterController[] letters = [.. new Vector2[] { new(0, 100), new(100, 0), new(0, -100), new(-100, 0) }
            .Select(static place => new GameAlphabetCharacterController { Position = place })];
        CombineCharacterController wheel = new() { Size = new Vector2(400) };
        wheel.Add(letters);
        host.Stage.Add(wheel);
        Listener listener = new();
        wheel.Setup(listener, letters, characterOffset: 100, characterScale: 1);

        Assert.Equal(letter >= 0, wheel.IsPointerOnSector(new Vector2(x, y), 4, 40, 100, 200, 90, out int index));
        Assert.Equal(letter, index);
        wheel.SetActiveCharacters([letters[2]]);
        Assert.Equal(letter == 2, wheel.IsPointerOnSector(new Vector2(x, y), 4, 40, 100, 200, 90, out _));
    }

    private sealed class Listener : IGameCharacterListener
    {
        public GameAlphabetCharacterController OnCharEnter(GameAlphabetCharacterController character) => character;
    }
}
