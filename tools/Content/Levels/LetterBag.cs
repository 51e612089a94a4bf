namespace Norvale.Content.Levels;

/// <summary>Letters without an order, like those on a wheel.</summary>
public readonly struct LetterBag(string letters)
{
    /// <summary>A bit for each letter, though some share one: enough to pass over most words quickly.</summary>
    private readonly int _letters = letters.Aggregate(0, static (bits, letter) => bits | (1 << (letter & 31)));

    /// <summary>The letters in alphabetical order.</summary>
    public string Key { get; } = string.Concat(letters.Order());

    public bool Holds(LetterBag other) => (other._letters & ~_letters) == 0 && SharedWith(other) == other.Key.Length;

    public int SharedWith(LetterBag other)
    {
        int shared = 0;
        for (int i = 0, j = 0; i < Key.Length && j < other.Key.Length;)
        {
            int order = Key[i].CompareTo(other.Key[j]);
            shared += order == 0 ? 1 : 0;
            i += order <= 0 ? 1 : 0;
            j += order >= 0 ? 1 : 0;
        }
        return shared;
    }
}
