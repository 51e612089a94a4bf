/*
 * Keeps one text for each key in two maps: _defaults, made in Setup from the packaged texts and
 * those saved earlier, and _actual, which a fetch puts in its place. Setup comes first, then
 * Initialize, which obtains the service that Fetch needs. Fetch makes its attempts one after
 * another. One that succeeds chooses a text for each key, saves the result and queues a job for
 * each newer file. SyncFinish ends every sync, and after a fetch with files it is the last job
 * that leads there, so Fetch can return earlier.
 */
using System.Globalization;
using Kiln;
using Norvale.Data;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Network;
using Platform.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>
/// One text for each key of remote configuration: packaged, saved the last time, or fetched in this run. A text may be the
/// address of a file; that is downloaded, checked and saved for the settings that wait for it.
/// </summary>
public sealed class RemoteConfigManager : BaseSystem<RemoteConfigManager>
{
    public const string SettingsPath = "GameData/RemoteConfigSettings";
    public const string FirebaseSavedValuesKey = "_FirebaseRemoteConfigSavedValues";

    private const int MostMessageCharacters = 100;

    /// <summary>For an address or a word. Some go into every report.</summary>
    private const int MostTextCharacters = 4096;

    /// <summary>
    /// The first attempt starts at once, the second 1 second after the first has failed, the third
    /// 5 seconds after the second. The length of this list is also the number of attempts.
    /// </summary>
    private static readonly TimeSpan[] DelaysBeforeAttempts = [TimeSpan.Zero, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(5)];
    /// <summary>
    /// Set anew by each attempt, so the reported seconds count from the latest one and leave out
    /// earlier attempts and the waits between them.
    /// </summary>
    private static readonly HostLocal<DateTime> FetchStart = new();

    private RemoteConfigSettings _settings = new();
    private Dictionary<string, string> _defaults = [];
    /// <summary>
    /// Null until a fetch has been activated in this run; until then readers use _defaults.
    /// </summary>
    private Dictionary<string, string>? _actual;
    private IRemoteConfigService _firebase = null!;

    /// <summary>Comes after every sync, also after one that failed. The settings may still be updating.</summary>
    public event Action<bool>? OnSyncFinish;

    /// <summary>Where the files of the settings are saved.</summary>
    public static string SettingsDirectory => Path.Combine(ApplicationHelper.PersistentDataPath, "Settings");

    /// <summary>For one file.</summary>
    public TimeSpan DownloadTimeout { get; set; } = WebClient.DefaultTimeout;

    public SettingsNet Net { get; } = new();

    public int MaxFetchAttemptsCount => DelaysBeforeAttempts.Length;

    /// <summary>
    /// Stays true through the waits between attempts and the downloads of files, until SyncFinish
    /// clears it.
    /// </summary>
    public bool IsSyncStarted { get; private set; }

    /// <summary>0 until the first attempt begins.</summary>
    public int ConfigsLastFetchAttemptNumber { get; private set; }

    /// <summary>Without an attempt in this run it is the largest number.</summary>
    public static int GetTimeInSecondsAfterFirebaseFetchStart() =>
        int.CreateSaturating(Math.Max(0, Math.Floor((Host.Current.Clock.UtcNow - FetchStart.Value).TotalSeconds)));

    public override Task Setup()
    {
        _settings = Host.Current.Packaged.LoadJson<RemoteConfigSettings>(SettingsPath);
        SetActualDefaults();
        Net.Update();
        return base.Setup();
    }

    /// <summary>The first sync: the settings update from what is here.</summary>
    public async Task Initialize()
    {
        _firebase = OutsideServices.Current.RemoteConfig;
        IsSyncStarted = true;
        bool isSuccess = true;
        try
        {
            // A failure here is logged and makes the sync end with false, but SyncFinish still
            // runs, so the settings update from the local texts all the same.
            await _firebase.SetDefaults(_defaults);
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
            isSuccess = false;
        }
        SyncFinish(isSuccess);
    }

    /// <summary>The second sync, with what the service has.</summary>
    public async Task Fetch()
    {
        // A call during a running sync, the first one included, returns at once and does not wait
        // for it.
        if (IsSyncStarted)
        {
            return;
        }
        IsSyncStarted = true;
        ConfigsLastFetchAttemptNumber = 0;
        foreach (TimeSpan delay in DelaysBeforeAttempts)
        {
            ConfigsLastFetchAttemptNumber++;
            if (delay > TimeSpan.Zero)
            {
                await Wait.Seconds((float)delay.TotalSeconds);
            }
            RemoteConfigTaskFetchResult result = await FetchAsync();
            if (result.IsSuccess)
            {
                // No SyncFinish here: FinishSynchronization has already called it or has left it
                // to the file jobs.
                return;
            }
            // Each failed attempt is reported with its own number. The sync itself ends with false
            // only after the last one.
            TrackConfigsReadyEvent(false, result.FailMessageData);
        }
        SyncFinish(false);
    }

    /// <summary>The value in force; empty when there is none.</summary>
    public string Get(string key) => (Net.IsNeeded ? _settings.Defaults : _actual ?? _defaults).GetValueOrDefault(key, "");

    public string GetValue(string key) => Get(key);

    public bool HasInCache(string key) => _actual?.ContainsKey(key) == true;

    /// <summary>
    /// Get falls back from map to map, not key by key. After a removal it gives an empty text for
    /// the key, not its default, unless Net.IsNeeded.
    /// </summary>
    public void RemoveInCache(string key) => _actual?.Remove(key);

    public void TrackConfigsReadyEvent(bool successState, object? failMessageData) => AnalyticsHelper.ConfigSettings.TrackConfigsReadyEvent(
        GetTimeInSecondsAfterFirebaseFetchStart(), successState, ConfigsLastFetchAttemptNumber, failMessageData);

    private static void SaveActualValuesToDefaults(Dictionary<string, string> values) =>
        DataServices.Local.SetObject(FirebaseSavedValuesKey, new RemoteConfigValuesInfo { Values = values });

    private void SetActualDefaults()
    {
        // A copy, because Get still reads the packaged texts from _settings.Defaults when
        // Net.IsNeeded.
        _defaults = new Dictionary<string, string>(_settings.Defaults);
        if (DataServices.Local.GetObject<RemoteConfigValuesInfo>(FirebaseSavedValuesKey)?.Values is not { } saved)
        {
            return;
        }
        foreach (string key in _settings.Defaults.Keys)
        {
            // A saved text wins over the packaged one, even if it is empty; only a missing or null
            // one gives way. Packaged a=1, b=2 and saved a=5, c=9 give a=5, b=2. The key c is
            // dropped, since only packaged keys are walked.
            _defaults[key] = saved.GetValueOrDefault(key) ?? _defaults[key];
        }
        SaveActualValuesToDefaults(_defaults);
    }

    private async Task<RemoteConfigTaskFetchResult> FetchAsync()
    {
        FetchStart.Value = Host.Current.Clock.UtcNow;
        List<LoadData> files;
        if (!NetworkSystem.IsInternetAvailable)
        {
            Host.Current.Log.Write("[RemoteConfigManager] No internet connection", LogKind.Warning);
            return new RemoteConfigTaskFetchResult(false, "no_internet");
        }
        try
        {
            await _firebase.Fetch(TimeSpan.Zero);
            // The service can return without an exception and still have failed, so the status
            // decides. Leaving before Activate keeps the texts in force as they were.
            if (_firebase.LastFetchStatus != FetchStatus.Success)
            {
                return new RemoteConfigTaskFetchResult(false, new Dictionary<string, object?>
                {
                    ["fetch_status"] = _firebase.LastFetchStatus.ToString().ToLower("_"),
                    ["failure_reason"] = _firebase.LastFetchFailureReason.ToString().ToLower("_"),
                });
            }
            await _firebase.Activate();
            foreach (string key in _firebase.Keys.Except(_settings.Defaults.Keys))
            {
                Host.Current.Log.Write($"Nothing reads '{key}' of the remote configuration.", LogKind.Warning);
            }
            // Taken before the next line replaces _actual; KeepUntilTheyCome needs the texts that
            // were in force until now.
            Dictionary<string, string> last = _actual ?? _defaults;
            // ChooseUsableValue compares with the old map while this runs, because _actual is
            // assigned only when the new map is complete.
            _actual = _settings.Defaults.Keys.ToDictionary(static key => key, ChooseUsableValue);
            // The list has to be filled here. KeepUntilTheyCome puts old texts over the new
            // addresses, and a search after that would no longer find them.
            files = [.. _settings.Defaults.Keys.Select(FindNewerFile).OfType<LoadData>()];
            KeepUntilTheyCome(files, last);
            // Comes after KeepUntilTheyCome, so that a key whose file has a foreign format also
            // keeps its old JSON.
            files.RemoveAll(static file => !HasOurFormat(file));
        }
        catch (Exception failure)
        {
            string message = failure.Message.GetFirstCharacters(MostMessageCharacters);
            return new RemoteConfigTaskFetchResult(false, new Dictionary<string, object?> { ["fb_fetch_exception"] = message });
        }
        // Saved before any file has come. If the game ends during a download, the next start finds
        // the old JSON where it was kept, and not an address without its file.
        SaveActualValuesToDefaults(_actual);
        Net.Update();
        GameSettings.Instance.UpdateSingleParams().Forget();
        FinishSynchronization(files);
        return new RemoteConfigTaskFetchResult(true);
    }

    /// <summary>What the settings could not use leaves the last good value in force, now and at the next start.</summary>
    private string ChooseUsableValue(string key)
    {
        string fetched = _firebase.GetValue(key), last = (_actual ?? _defaults).GetValueOrDefault(key, "");
        // A text equal to the last one is taken without another check.
        if (fetched == last || FindFault(key, fetched) is not { } fault)
        {
            return fetched;
        }
        Host.Current.Log.Write($"The new value of '{key}' is refused, the last one stays. {fault}", LogKind.Warning);
        return last;
    }

    /// <summary>
    /// Gives null for a usable text, otherwise the reason for the log. JSON is judged by the
    /// settings class of the key. Other texts may have up to 4096 characters, and if the key has a
    /// settings class they must be empty or a web address. So "abc" is refused for such a key and
    /// accepted for one without a class.
    /// </summary>
    private static string? FindFault(string key, string value)
    {
        BaseRemoteConfigSettings? settings = GameSettings.Instance.FirebaseConfigsMap.GetValueOrDefault(key);
        if (!SettingTexts.IsJson(value))
        {
            return value.Length > MostTextCharacters ? $"It has {value.Length} characters."
                : value.Length > 0 && settings is not null && !value.IsWellFormedWebAddress() ? $"'{value}' is neither a JSON object nor the address of a file."
                : null;
        }
        try
        {
            settings?.ThrowIfUnusable(value);
            return null;
        }
        catch (Exception failure)
        {
            return failure.Message;
        }
    }

    private void FinishSynchronization(List<LoadData> files)
    {
        // With this switch on, the sync ends as a success, but no file is loaded and no ready
        // event is sent.
        if (DataServices.Local.GetBool(LocalPrefsKeys.DebugStopConfigsLoad))
        {
            SyncFinish(true);
            return;
        }
        // Shared by the callbacks of all jobs. With two files the first to end leaves 1 and the
        // second reaches 0 and finishes the sync. A refused or failed file counts too, since Load
        // then simply ends. The decrement is a plain one, so callbacks must not overlap.
        int left = files.Count;
        if (left == 0)
        {
            HandleSuccessfulFetch();
        }
        foreach (LoadData file in files)
        {
            JobManager.Instance.AddJob(Load(file), () =>
            {
                if (--left == 0)
                {
                    HandleSuccessfulFetch();
                }
            });
        }
    }

    /// <summary>An address takes the place of a value once its file is there. What has stopped the game is not worth keeping.</summary>
    private void KeepUntilTheyCome(List<LoadData> files, Dictionary<string, string> last)
    {
        foreach (LoadData file in files)
        {
            // If JSON was in force, it stays and the new address waits for ApplyConfigToGame. If
            // the last text was empty or itself an address, the new address stands at once.
            if (!Net.IsNeeded && SettingTexts.IsJson(last.GetValueOrDefault(file.Key, "")))
            {
                _actual![file.Key] = last[file.Key];
            }
        }
    }

    /// <summary>The file that the key names, if it is not here yet.</summary>
    private LoadData? FindNewerFile(string key)
    {
        string url = _actual!.GetValueOrDefault(key, "");
        if (!url.IsWellFormedWebAddress())
        {
            return null;
        }
        int saved = RemoteConfigUtils.HasFile(key) ? RemoteConfigUtils.GetVersionUrl(key) : 0; // one that got lost comes again
        bool hasRevision = int.TryParse(
            new Uri(url).DecodeQueryParameters().GetValueOrDefault("version"), NumberStyles.Integer, CultureInfo.InvariantCulture, out int revision);
        // With version 4 saved, version=5 is loaded, version=3 is refused with a warning, and
        // version=4 is passed over, with a warning only if the address before the query differs.
        // Without a saved file the number must be at least 1.
        if (hasRevision && revision <= saved)
        {
            if (revision < saved || !url.Split('?')[0].Equals(RemoteConfigUtils.LastLoadedConfigUrl(key).Split('?')[0], StringComparison.OrdinalIgnoreCase))
            {
                string difference = revision < saved ? "older" : "another file";
                Host.Current.Log.Write($"The file of '{key}' is not fetched: version {saved} is here already, and {url} is {difference}. Serve it under a higher version.", LogKind.Warning);
            }
            return null;
        }
        // An address without a readable version is loaded at every successful fetch and keeps the
        // saved number.
        return new LoadData(key, url, hasRevision ? revision : saved);
    }

    private static bool HasOurFormat(LoadData file)
    {
        bool isOurs = RemoteConfigUtils.IsVersionEquals(file.Key, file.Url.Split('?')[0]);
        if (!isOurs)
        {
            Host.Current.Log.Write($"The file of '{file.Key}' is not fetched: this game reads its format {RemoteConfigUtils.GetLocalVersion(file.Key)}, not that of {file.Url}", LogKind.Warning);
        }
        return isOurs;
    }

    private IEnumerable<Task?> Load(LoadData file)
    {
        Task<WebReply> request = Host.Current.Web.Get(file.Url, DownloadTimeout);
        // The job must be resumed only when the yielded task has ended; otherwise reading Result
        // below would block.
        yield return request;
        WebReply reply = request.Result;
        // A reply that is unsuccessful for another reason goes on to Process, which refuses it and
        // reports it to analytics.
        if (reply.Result is WebResult.ConnectionError or WebResult.HttpError)
        {
            Host.Current.Log.Write($"The file of '{file.Key}' did not come from {file.Url}. {reply.Error}", LogKind.Warning);
            yield break; // what was saved earlier stays in force
        }
        Task<bool> check = Host.Current.Background.Run(() => Process(file, reply));
        yield return check;
        if (check.Result)
        {
            ApplyConfigToGame(file, reply.Text);
        }
    }

    /// <summary>Whether the file is any use. Runs beside the frames.</summary>
    private static async Task<bool> Process(LoadData file, WebReply reply)
    {
        BaseRemoteConfigSettings? settings = GameSettings.Instance.FirebaseConfigsMap.GetValueOrDefault(file.Key);
        (bool isValid, List<string> problems) = !reply.IsSuccess ? (false, [reply.Error])
            : settings is null ? (false, ["Nothing reads this key."])
            : await settings.IsConfigValid(reply.Text);
        if (isValid)
        {
            // Unknown fields only cause a warning; the file is still applied. The settings cannot
            // be null here, because without them isValid is false.
            problems = settings!.FindUnknownFields(reply.Text);
        }
        else
        {
            AnalyticsHelper.ConfigSettings.TrackNotAcceptedByUrlConfig(file.Key, file.Url);
        }
        if (problems.Count > 0)
        {
            string fate = isValid ? "has fields that nothing reads" : "is refused";
            Host.Current.Log.Write($"The file of '{file.Key}' from {file.Url} {fate}.\n{string.Join("\n", problems)}", LogKind.Warning);
        }
        return isValid;
    }

    private void ApplyConfigToGame(LoadData file, string text)
    {
        // The file is written before its version is recorded. If writing throws, the old version
        // stays on record and the next fetch tries again.
        RemoteConfigUtils.SaveFile(file.Key, text);
        RemoteConfigUtils.UpdateLoadedConfigInfo(file.Key, file.Url);
        RemoteConfigUtils.SetVersionUrl(file.Key, file.Version);
        // True where the old JSON was kept during the download. Elsewhere the address is already
        // in the map and was saved by FetchAsync.
        if (_actual!.GetValueOrDefault(file.Key) != file.Url)
        {
            _actual![file.Key] = file.Url;
            SaveActualValuesToDefaults(_actual);
        }
    }

    private void HandleSuccessfulFetch()
    {
        // The ready event follows the end of the sync, so its seconds include the downloads.
        SyncFinish(true);
        TrackConfigsReadyEvent(true, null);
    }

    private void SyncFinish(bool isSuccess)
    {
        // Cleared before the listeners are called, so that one of them can start Fetch again at
        // once.
        IsSyncStarted = false;
        Net.Update();
        GameSettings.Instance.Update().Forget();
        Guard.Raise(OnSyncFinish, isSuccess);
    }
}
