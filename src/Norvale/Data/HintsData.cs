using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>The hints that the player holds, counted for each kind.</summary>
public sealed class HintsData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const int NeverSet = -1;

    /// <summary>Raised after every writing, also of the same number. Hint buttons show theirs anew.</summary>
    public event Action? HintsCountChanged;

    public int HintCount(PlayerItem hint) => Math.Max(0, dataService.GetInt(Key(hint), NeverSet));

    public void SetHintCount(PlayerItem hint, int count)
    {
        dataService.SetInt(Key(hint), Math.Max(0, count));
        HintsCountChanged?.Invoke();
    }

    private static string Key(PlayerItem hint) => $"_HintCount_{hint}";
}
