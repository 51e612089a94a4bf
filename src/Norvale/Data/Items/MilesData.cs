using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>The miles travelled: some for each word found.</summary>
public sealed class MilesData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string CountKey = "_MilesCountPropertyName";

    /// <summary>Counters show the number again. Miles that still fly to them change it later.</summary>
    public event Action? ViewsOutdated;

    public static GameplaySettings GameplaySettings => GameSettings.Instance.GameplaySettings;

    public int MilesCount
    {
        get => dataService.GetInt(CountKey);
        set
        {
            dataService.SetInt(CountKey, value);
            AnalyticsController.Instance.SetCurrentMilesCount(value);
        }
    }

    public void IncreaseMilesCountOnWordFounded(int count) =>
        MilesCount = PlayerItemHelper.Add(MilesCount, count * GameplaySettings.AmountOfMilesPerWord);

    public void UpdateMilesViews() => ViewsOutdated?.Invoke();

    public void SetMilesCountFromCloud(int value) => MilesCount = value;
}
