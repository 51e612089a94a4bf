using System.Numerics;
using Kiln;
using Newtonsoft.Json.Linq;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.Data;

/// <summary>A word of a crossword, and how much of it is open.</summary>
public sealed class WordInfo : IEquatable<WordInfo>
{
    public WordInfo(JToken node)
    {
        Word = ((string?)node["w"] ?? "").Trim().ToLowerInvariant();
        Position = new IntVector2((int?)node["p"]?.ElementAtOrDefault(0) ?? 0, (int?)node["p"]?.ElementAtOrDefault(1) ?? 0);
        Orientation = (bool?)node["h"] == true ? WordOrientation.Horizontal : WordOrientation.Vertical;
        IsCoinWord = (bool?)node["isCoinWord"] ?? false;
    }

    public enum WordOrientation
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public string Word { get; }

    /// <summary>The cell of the first letter: x is its row.</summary>
    public IntVector2 Position { get; }

    public WordOrientation Orientation { get; }

    /// <summary>Finding it pays coins.</summary>
    public bool IsCoinWord { get; }

    /// <summary>Which letters are open, by a hint, a reward or a crossing word.</summary>
    public HashSet<int> HintPositions { get; } = [];

    /// <summary>Which letters can be opened by watching an ad.</summary>
    public HashSet<int> RewardPositions { get; } = [];

    public bool IsGuessed { get; set; }

    public bool IsHintAvailable => !IsGuessed && HintPositions.Count < Word.Length;

    public IntVector2 CharacterPosition(int index) =>
        Orientation == WordOrientation.Vertical ? new(Position.x + index, Position.y) : new(Position.x, Position.y + index);

    public bool LiesWithin(IntVector2 size)
    {
        IntVector2 end = CharacterPosition(Math.Max(0, Word.Length - 1)); // beyond the last number it is negative
        return Position.x >= 0 && Position.y >= 0 && end.x >= 0 && end.y >= 0 && end.x < size.x && end.y < size.y;
    }

    /// <summary>-1 when nothing is closed.</summary>
    public int GetFirstUnguessedCharacterIndex() =>
        IsHintAvailable ? Enumerable.Range(0, Word.Length).FirstOrDefault(index => !HintPositions.Contains(index), -1) : -1;

    /// <summary>The same, but letters with a reward are passed over.</summary>
    /// <param name="rewardedIndex">The last one passed over, or -1.</param>
    public int GetFirstUnguessedCharacterIndex(out int rewardedIndex)
    {
        rewardedIndex = -1;
        for (int i = 0; IsHintAvailable && i < Word.Length; i++)
        {
            if (HintPositions.Contains(i))
            {
                continue;
            }
            if (!RewardPositions.Contains(i))
            {
                return i;
            }
            rewardedIndex = i;
        }
        return -1;
    }

    public int GetUnguessedCharacterCount() => Word.Length - HintPositions.Count;

    /// <summary>Where on the screen something belongs that speaks of the word: at its upper or lower edge.</summary>
    /// <param name="cells">Those of the word, in the order of its letters.</param>
    /// <param name="lookAt">The middle of the word.</param>
    /// <param name="fraction">How far along the word: 0 is the first letter.</param>
    /// <param name="verticalPriority">Which way it points; by itself it points towards the middle of the screen.</param>
    public static void GetPointInfoForWord(
        IReadOnlyList<Node> cells, out Vector2 point, out Direction direction, out Vector2 lookAt, float fraction, Direction verticalPriority)
    {
        Vector2 first = cells[0].WorldPosition, last = cells[^1].WorldPosition;
        direction = verticalPriority != Direction.None ? verticalPriority : first.Y > 0 ? Direction.Down : Direction.Up;
        point = Vector2.Lerp(first, last, Math.Clamp(fraction, 0, 1)) - direction.GetVector2() * cells[0].WorldBounds.Size.Y / 2;
        lookAt = (first + last) / 2;
    }

    public bool Equals(WordInfo? other) => other?.Word == Word;

    public override bool Equals(object? obj) => Equals(obj as WordInfo);

    public override int GetHashCode() => Word.GetHashCode();
}
