using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>The player's coins.</summary>
public sealed class CoinsData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string CountKey = "_CoinsCountPropertyName";

    /// <summary>Every coin counter on the screen shows the number anew.</summary>
    public event Action? ViewsOutdated;

    public int CoinsCount
    {
        get => Math.Max(0, dataService.GetInt(CountKey));
        set
        {
            dataService.SetInt(CountKey, value);
            UpdateCoinsViews();
        }
    }

    public void AddCoins(int amount) => CoinsCount += amount;

    /// <summary>The counters keep their number: coins that are still flying will change it.</summary>
    public void AddCoinsSilence(int amount) => dataService.SetInt(CountKey, CoinsCount + amount);

    public void UpdateCoinsViews() => ViewsOutdated?.Invoke();
}
