/*
 * Stores the coin count through the data service and reports each stored number to analytics and
 * segmentation. Both ways of adding end in Store, but only the CoinsCount setter also raises
 * ViewsOutdated. After AddCoinsSilence the counters stay behind until UpdateCoinsViews is called
 * or the count is set again.
 */
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Quenmark.DataServices;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Data;

/// <summary>The player's coins.</summary>
public sealed class CoinsData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string CountKey = "_CoinsCountPropertyName";
    private const int NeverSet = -1;

    /// <summary>Every coin counter on the screen shows the number again.</summary>
    public event Action? ViewsOutdated;

    /// <summary>A new player begins with some.</summary>
    public int CoinsCount
    {
        get
        {
            int count = dataService.GetInt(CountKey, NeverSet);
            // A negative number means never set. The starting amount is stored at the first
            // reading, so a later change of the configuration does not alter it.
            if (count < 0)
            {
                count = GameSettings.Instance.EconomySettings.Coins.AmountAtStart;
                dataService.SetInt(CountKey, count);
                Segment.Instance.Get<IntegerAttribute>(AttributeNames.Coins).SetValue(count);
            }
            return count;
        }
        set
        {
            Store(value);
            UpdateCoinsViews();
        }
    }

    public void AddCoins(int amount) => CoinsCount = PlayerItemHelper.Add(CoinsCount, amount);

    /// <summary>The counters keep their number: coins that are still flying will change it.</summary>
    public void AddCoinsSilence(int amount) => Store(PlayerItemHelper.Add(CoinsCount, amount));

    public void UpdateCoinsViews() => ViewsOutdated?.Invoke();

    private void Store(int count)
    {
        // Must come before the writing, because CoinsCount reads the stored number: going from 100
        // to 70 gives -30, booked as 30 spent. For a new player this reading stores the starting
        // amount first, so only the difference from it is booked.
        int change = count - CoinsCount;
        dataService.SetInt(CountKey, count);
        AnalyticsController.Instance.SetCoinsAmount(count);
        Segment.Instance.Get<IntegerAttribute>(AttributeNames.Coins).SetValue(count);
        string flow = change > 0 ? AttributeNames.EarnCoins : AttributeNames.SpentCoins;
        Segment.Instance.Get<IntegerDateAttributeArray>(flow).Apply(Math.Abs(change));
    }
}
