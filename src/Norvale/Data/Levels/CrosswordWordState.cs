using Newtonsoft.Json;

namespace Norvale.Data;

/// <summary>How far the player is with one word.</summary>
[JsonObject(ItemRequired = Required.DisallowNull)]
public sealed class CrosswordWordState
{
    [JsonConstructor]
    public CrosswordWordState()
    {
    }

    public CrosswordWordState(WordInfo wordInfo)
    {
        Word = wordInfo.Word;
        IsGuessed = wordInfo.IsGuessed;
        HintPositions = [.. wordInfo.HintPositions];
        RewardPositions = [.. wordInfo.RewardPositions];
    }

    public string Word { get; set; } = "";

    public bool IsGuessed { get; set; }

    public List<int> HintPositions { get; set; } = [];

    public List<int> RewardPositions { get; set; } = [];

    /// <summary>Those of <see cref="HintPositions"/> that a hint has opened, and no found word.</summary>
    public List<int> OpenedByHint { get; set; } = [];
}
