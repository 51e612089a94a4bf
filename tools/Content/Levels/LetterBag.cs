namespace Norvale.Content.Levels;

/// <summary>Letters without an order, like those on a wheel.</summary>
public readonly struct LetterBag
{
    private readonly byte[] _counts = new byte[26];

    public LetterBag(string letters)
    {
        foreach (char letter in letters)
        {
            _counts[letter - 'a']++;
        }
        Key = string.Concat(letters.Order());
    }

    /// <summary>The letters in alphabetical order.</summary>
    public string Key { get; }

    public bool Holds(LetterBag other) => SharedWith(other) == other.Key.Length;

    public int SharedWith(LetterBag other)
    {
        int shared = 0;
        for (int letter = 0; letter < _counts.Length; letter++)
        {
            shared += Math.Min(_counts[letter], other._counts[letter]);
        }
        return shared;
    }
}
