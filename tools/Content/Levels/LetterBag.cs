namespace Norvale.Content.Levels;

/// <summary>Letters without an order, like those on a wheel.</summary>
public readonly struct LetterBag(string letters)
{
    /// <summary>The letters in alphabetical order.</summary>
    public string Key { get; } = string.Concat(letters.Order());

    public bool Holds(LetterBag other) => SharedWith(other) == other.Key.Length;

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
