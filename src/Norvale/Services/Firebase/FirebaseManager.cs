/*
 * Brings up the cloud services in the background after the base setup. Activate checks the
 * dependencies, sets the flag, raises the event, and then starts remote config, analytics ids, ad
 * data, saved progress and the config fetch in that order. A failure on the way is logged and
 * reported as a config event, and the steps after it are skipped.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Firestore;
using Norvale.Services.Saves;
using QuenMark.Utils;

namespace Norvale.Services.Firebase;

/// <summary>Starts what needs the cloud, while the rest of the game goes on.</summary>
public sealed class FirebaseManager : BaseSystem<FirebaseManager>
{
    private const int MostMessageCharacters = 100;

    private static readonly HostLocal<bool> IsChecked = new();
    private static readonly HostLocal<Action?> Initialized = new();

    /// <summary>Raised once, when the cloud can be used.</summary>
    public static event Action? OnInitialize
    {
        add => Initialized.Value += value;
        remove => Initialized.Value -= value;
    }

    /// <summary>Until then nobody may call a cloud service.</summary>
    public static bool DependenciesCheckFinished => IsChecked.Value;

    public RemoteConfigManager RemoteConfigManager => RemoteConfigManager.Instance;

    public SaveManager SaveManager => SaveManager.Instance;

    public FirestoreManager FirestoreManager => FirestoreManager.Instance;

    public override async Task Setup()
    {
        await base.Setup();
        // Setup finishes without waiting for the cloud, so code that needs it must watch
        // OnInitialize or DependenciesCheckFinished.
        Activate().Forget();
    }

    private async Task Activate()
    {
        try
        {
            await OutsideServices.Current.Cloud.CheckDependencies();
            OutsideServices.Current.Cloud.CollectsCrashReports = true;
            // Set before the event, so that a listener sees DependenciesCheckFinished as true. It
            // stays true when a later step fails.
            IsChecked.Value = true;
            Initialized.Value?.Invoke();
            await RemoteConfigManager.Initialize();
            await AnalyticsController.Instance.UserIdProvider.RequestIds();
            AdsManager.Instance.HandleExtraDataForAds();
            // Neither this task nor the fetch is awaited, so a failure inside them does not reach
            // the catch below.
            SaveManager.ReadProgress().Forget();
            RemoteConfigManager.Fetch().Forget();
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
            // The number of the last fetch attempt picks the key: 0 means that the failure came
            // before a fetch was tried.
            string kind = RemoteConfigManager.ConfigsLastFetchAttemptNumber == 0 ? "fb_before_fetch_exception" : "fb_in_fetch_process_exception";
            string message = failure.Message.GetFirstCharacters(MostMessageCharacters);
            RemoteConfigManager.TrackConfigsReadyEvent(false, new Dictionary<string, object?> { [kind] = message });
        }
    }
}
