/*
 * Supplies the level texts and the word list of one language, from the packaged files or from an
 * archive that the configuration names. UpdateInternal queues Load when that archive has not come
 * yet; Load downloads and unpacks it, and OnLoadEnd records where each file came from and calls
 * UseFiles. GetLevels and ReloadDictionary read the unpacked files if Url and the recorded
 * addresses allow it. Otherwise they fall back to the packaged ones through Take, which uses what
 * ReadAhead has begun. Levels and words are recorded apart, because an archive may bring only one
 * of them.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Kiln;
using Norvale.Data;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using QuenMark.Utils;
using JsonConstructor = Newtonsoft.Json.JsonConstructorAttribute;
using JsonIgnore = Newtonsoft.Json.JsonIgnoreAttribute;

namespace Norvale.RemoteConfig;

/// <summary>Where the levels and words of one language come from: the packaged ones, or an archive from the web.</summary>
public sealed class LocaleLevelsSettings : BaseRemoteConfigSettingsGeneric<LocaleLevelsSettings>
{
    /// <summary>The pack that ships with the program.</summary>
    public const string DefaultUrl = "Resources";

    public const string KeyRemoteConfigFormat = "levels_{0}";
    public const string LocalePath = "GamePlay/Levels";
    public const string PackagedName = "levels";
    public const string LevelsFileName = "levels.txt";
    public const string DictionaryFileName = "words_list.txt";

    /// <summary>
    /// Null in an instance made by the JSON constructor, for which GetRemoteConfigSetting then
    /// returns false.
    /// </summary>
    private readonly RemoteConfigSetting? _remoteConfigSetting;
    /// <summary>
    /// The code as it was given names the packaged folder and the configuration key; the game's
    /// code names the download folder and the keys of the saved addresses.
    /// </summary>
    private readonly string _locale = "";
    private readonly string _inGameLocale = "";
    private readonly string _inGameKeyRemoteConfig = "";
    /// <summary>
    /// Reads begun by ReadAhead. Take empties the field, so a result is handed out once.
    /// </summary>
    private Task<IReadOnlyList<string>>? _levelsAhead;
    private Task<HashSet<string>>? _wordsAhead;
    /// <summary>
    /// The Url that held when the dictionary was last loaded, or null before that. UpdateInternal
    /// compares it with Url to see whether the game still plays with older files.
    /// </summary>
    private string? _urlInUse;
    /// <summary>
    /// An address whose archive held nothing usable. It is kept in memory only, so a new run tries
    /// it again.
    /// </summary>
    private string? _uselessUrl;
    /// <summary>
    /// True from the queuing of a download until Load ends, so that updates in between do not queue
    /// a second one.
    /// </summary>
    private bool _dataIsLoading;

    /// <summary>That, or the address of an archive.</summary>
    public string Url = DefaultUrl;

    /// <summary>Whether the player begins the current level again once the archive is there.</summary>
    public bool ForceUpdate;

    public LocaleLevelsSettings(string locale)
    {
        _locale = locale;
        _inGameLocale = GLM.ToGameCode(locale);
        _inGameKeyRemoteConfig = KeyFor(_inGameLocale);
        _remoteConfigSetting = new RemoteConfigSetting(KeyFor(locale)) { LocalePath = LocalePath, PackagedName = PackagedName };
    }

    /// <summary>
    /// Leaves the language fields empty, so such an instance can carry Url and ForceUpdate but
    /// cannot find the files of a language.
    /// </summary>
    [JsonConstructor]
    private LocaleLevelsSettings()
    {
    }

    /// <summary>The archives that the files in use came from, each empty while there is none.</summary>
    [JsonIgnore]
    public string LastLoadedLevelsUrl
    {
        get => DataServices.Local.GetString(LocalPrefsKeys.LocaleLevelsSettingsLastLoadedLevelsUrl(_inGameKeyRemoteConfig));
        set => DataServices.Local.SetString(LocalPrefsKeys.LocaleLevelsSettingsLastLoadedLevelsUrl(_inGameKeyRemoteConfig), value);
    }

    [JsonIgnore]
    public string LastLoadedDictionaryUrl
    {
        get => DataServices.Local.GetString(LocalPrefsKeys.LocaleLevelsSettingsLastLoadedDictionaryUrl(_inGameKeyRemoteConfig));
        set => DataServices.Local.SetString(LocalPrefsKeys.LocaleLevelsSettingsLastLoadedDictionaryUrl(_inGameKeyRemoteConfig), value);
    }

    /// <summary>
    /// The last archive that brought at least one file. IsLoaded compares Url with it, and checks a
    /// file on disk only if that file came from this archive.
    /// </summary>
    [JsonIgnore]
    public string LastLoadedArchiveUrl
    {
        get => DataServices.Local.GetString(LocalPrefsKeys.LocaleLevelsSettingsLastLoadedArchiveUrl(_inGameKeyRemoteConfig));
        set => DataServices.Local.SetString(LocalPrefsKeys.LocaleLevelsSettingsLastLoadedArchiveUrl(_inGameKeyRemoteConfig), value);
    }

    [JsonIgnore]
    public string LevelsAndDictionaryDirectory => Path.Combine(ApplicationHelper.PersistentDataPath, "Levels", _inGameLocale);

    [JsonIgnore]
    public string LevelsFilePath => Path.Combine(LevelsAndDictionaryDirectory, LevelsFileName);

    [JsonIgnore]
    public string DictionaryFilePath => Path.Combine(LevelsAndDictionaryDirectory, DictionaryFileName);

    private string PackagedFolder => $"Levels/{_locale}";

    /// <summary>The archive came, and what it brought is still there.</summary>
    private bool IsLoaded =>
        Url.Equals(LastLoadedArchiveUrl, StringComparison.OrdinalIgnoreCase)
        && (LastLoadedLevelsUrl != LastLoadedArchiveUrl || File.Exists(LevelsFilePath))
        && (LastLoadedDictionaryUrl != LastLoadedArchiveUrl || File.Exists(DictionaryFilePath));

    public override bool GetRemoteConfigSetting([NotNullWhen(true)] out RemoteConfigSetting? setting) =>
        (setting = _remoteConfigSetting) is not null;

    /// <inheritdoc cref="GetLevels(out bool, bool)"/>
    public IReadOnlyList<string> GetLevels(bool fromResource) => GetLevels(out _, fromResource);

    /// <summary>The levels as they are written.</summary>
    /// <param name="fromResource">Only the packaged ones will do.</param>
    public IReadOnlyList<string> GetLevels(out bool takenFromResources, bool fromResource)
    {
        takenFromResources = false;
        // A missing file is no error here: the packaged levels are used, and IsLoaded lets the
        // next update fetch a lost file again.
        if (!fromResource && HaveFileFromConfig(LevelsFilePath, LastLoadedLevelsUrl))
        {
            try
            {
                // The file is parsed again at each call. A failure of the kinds caught below is
                // logged and tracked, and the method goes on to the packaged levels.
                return LevelPackReader.ReadLevels(File.ReadAllText(LevelsFilePath));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
            {
                OnUnreadable(LevelsFileName, LastLoadedLevelsUrl, failure);
                AnalyticsHelper.GameScreen.TrackLevelsConfigArrayParseError(_locale, LastLoadedLevelsUrl);
            }
        }
        takenFromResources = true;
        return Take(ref _levelsAhead, LevelPackReader.ReadPackagedLevels);
    }

    /// <summary>Fills the set with all words that count.</summary>
    public void ReloadDictionary(HashSet<string> words)
    {
        // Noted before anything is read, and also when the packaged words end up being used, since
        // it is the configuration that counts and not the source.
        _urlInUse = Url;
        if (HaveFileFromConfig(DictionaryFilePath, LastLoadedDictionaryUrl))
        {
            try
            {
                Replace(words, LevelPackReader.ReadWords(File.ReadAllText(DictionaryFilePath)));
                if (words.Count == 0)
                {
                    AnalyticsHelper.GameScreen.TrackLevelsConfigDictionaryIsEmpty(_locale, LastLoadedDictionaryUrl);
                }
                // A file that was read but has no words is tracked and still used; only a failed
                // read leads to the packaged words.
                return;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                OnUnreadable(DictionaryFileName, LastLoadedDictionaryUrl, failure);
                AnalyticsHelper.GameScreen.TrackLevelsConfigDictionaryParseError(_locale, LastLoadedDictionaryUrl);
            }
        }
        Replace(words, Take(ref _wordsAhead, LevelPackReader.ReadPackagedWords));
    }

    /// <summary>
    /// Begins to read what ships with the game, on other threads. Call it some frames before the first level is asked for.
    /// </summary>
    public void ReadAhead()
    {
        (PackagedFiles files, string folder) = (Host.Current.Packaged, PackagedFolder);
        // A read that is already waiting is kept, so a second call before Take starts nothing.
        // Files and folder were fetched beforehand, on the caller's thread.
        _levelsAhead ??= Host.Current.Background.Run(() => LevelPackReader.ReadPackagedLevels(files, folder));
        _wordsAhead ??= Host.Current.Background.Run(() => LevelPackReader.ReadPackagedWords(files, folder));
    }

    protected override bool IsConfigValidInternal(LocaleLevelsSettings config, List<string> errors)
    {
        // The packaged name is no absolute address, so it has to be allowed by itself. An empty
        // Url is refused.
        if (config.Url == DefaultUrl || (config.Url.Length > 0 && Uri.IsWellFormedUriString(config.Url, UriKind.Absolute)))
        {
            return true;
        }
        errors.Add("Not correct Url");
        return false;
    }

    /// <summary>Fetches a new archive beside the game. What failed is tried again at the next update.</summary>
    protected override Task UpdateInternal()
    {
        // In these cases there is nothing to download, but the game may have read its words under
        // another Url. If it began with "Resources" and the configuration then names an archive
        // from an earlier run, UseFiles is all that is needed.
        if (Url == DefaultUrl || Url.Length == 0 || IsLoaded)
        {
            if (_urlInUse is not null && _urlInUse != Url)
            {
                UseFiles(); // the game has read its levels before it was told of others
            }
        }
        else if (!_dataIsLoading && Url != _uselessUrl)
        {
            _dataIsLoading = true;
            // Url is handed over now, so a later change does not alter this download. The method
            // does not wait for the job: a finished update does not mean that the pack is there.
            JobManager.Instance.AddJob(Steps(Url));
        }
        return Task.CompletedTask;

        IEnumerable<Task?> Steps(string url)
        {
            yield return Load(url);
        }
    }

    /// <summary>
    /// Turns "pt-BR" into "levels_pt_BR".
    /// </summary>
    private static string KeyFor(string locale) => string.Format(KeyRemoteConfigFormat, locale.Replace('-', '_'));

    /// <summary>
    /// Fills the caller's own set instead of replacing it, so whoever holds that set sees the new
    /// words.
    /// </summary>
    private static void Replace(HashSet<string> words, HashSet<string> by)
    {
        words.Clear();
        words.EnsureCapacity(by.Count);
        words.UnionWith(by);
    }

    /// <summary>Whoever takes it keeps it: nobody else needs it a second time.</summary>
    private T Take<T>(ref Task<T>? ahead, Func<PackagedFiles, string, T> read)
    {
        // The field is emptied before the wait, so a read that failed is not met again and the
        // next call reads the files itself. GetResult blocks until the read is done and throws its
        // original exception.
        Task<T>? begun = ahead;
        ahead = null;
        return begun is null ? read(Host.Current.Packaged, PackagedFolder) : begun.GetAwaiter().GetResult();
    }

    private async Task Load(string url)
    {
        string archive = Path.Combine(ApplicationHelper.PersistentDataPath, "Temp", "levelsTemp.zip");
        try
        {
            WebReply reply = await Host.Current.Web.Download(url, archive, mostBytes: LevelPackArchive.MostBytes);
            if (reply.IsSuccess)
            {
                string folder = LevelsAndDictionaryDirectory;
                // Unpacking runs in the background and checks the levels before it replaces the
                // old files. OnLoadEnd follows only on success, so the addresses are never
                // recorded for a pack that failed.
                OnLoadEnd(url, await Host.Current.Background.Run(() => LevelPackArchive.Unpack(archive, folder)));
            }
            else
            {
                Host.Current.Log.WriteOnce($"{Key}: The pack {url} did not come. {reply.Error}", LogKind.Warning);
            }
        }
        catch (Exception failure)
        {
            Host.Current.Log.WriteOnce($"{Key}: The pack {url} cannot be used. {(failure is InvalidDataException or IOException or JsonException ? failure.Message : failure)}", LogKind.Error);
            if (failure is JsonException)
            {
                // Levels that cannot be parsed will not get better by another download, so the
                // address is given up for this run. Other failures, such as a damaged archive,
                // leave it open for the next update.
                _uselessUrl = url;
            }
        }
        finally
        {
            // Runs after success and failure alike; without it no later update could queue a
            // download.
            _dataIsLoading = false;
            if (File.Exists(archive))
            {
                File.Delete(archive);
            }
        }
    }

    private void OnLoadEnd(string url, List<string> names)
    {
        if (!names.Contains(LevelsFileName))
        {
            Host.Current.Log.WriteOnce($"{Key}: The pack {url} has no {LevelsFileName}{(names.Count == 0 ? $" and no {DictionaryFileName}" : "")}.", LogKind.Warning);
        }
        if (names.Count == 0)
        {
            _uselessUrl = url; // a better one may come from the same address, but hardly in this run
            return;
        }
        List<string> loaded = [];
        // Has to be read before the addresses below are overwritten, or the pack would never look
        // new. The levels decide if they came, otherwise the words.
        string before = names.Contains(LevelsFileName) ? LastLoadedLevelsUrl : LastLoadedDictionaryUrl;
        LastLoadedArchiveUrl = url;
        if (names.Contains(LevelsFileName))
        {
            LastLoadedLevelsUrl = url;
            loaded.Add(AnalyticsHelper.GameScreen.LevelsConfigLevelsLoadedFromParameter);
        }
        // If the pack has no words, the older address and file stay in use beside the new levels.
        if (names.Contains(DictionaryFileName))
        {
            LastLoadedDictionaryUrl = url;
            loaded.Add(AnalyticsHelper.GameScreen.LevelsConfigDictionaryLoadedFromParameter);
        }
        AnalyticsHelper.GameScreen.TrackLevelsConfigFinishLoadFiles(_locale, loaded, url);
        if (ForceUpdate && !url.Equals(before, StringComparison.OrdinalIgnoreCase)) // a pack that got lost comes again, and is no new one
        {
            // The saved level and crossword of this language are reset only for a pack from
            // another address. One fetched again after OnUnreadable has the same address as
            // before, so the player keeps the level.
            LevelInfo.SetSavedLevelInfo(LevelInfo.LevelType.Default, _inGameLocale, new SavedLevelInfo { LevelId = -1 });
            GameLevelData.Current.ResetCrosswordState(_inGameLocale);
        }
        UseFiles();
    }

    /// <summary>The next update fetches it again.</summary>
    private void OnUnreadable(string file, string url, Exception failure)
    {
        Host.Current.Log.Write($"{Key}: {file} of the pack {url} cannot be read any more. {failure.Message}", LogKind.Error);
        // Clearing the address makes IsLoaded false. If the file came from an earlier archive,
        // fetching the latest one again would not bring it back, so nothing is cleared.
        if (url == LastLoadedArchiveUrl)
        {
            LastLoadedArchiveUrl = "";
        }
    }

    private void UseFiles()
    {
        // Files of a language that is not being played only lie ready; the level data is cached
        // anew for the current one.
        if (LocalPrefsKeys.Locale == _inGameLocale)
        {
            LevelInfo.CacheData();
        }
    }

    /// <summary>Downloaded files lie there still when the configuration has gone back to the packaged ones.</summary>
    private bool HaveFileFromConfig(string path, string lastUrl) => Url != DefaultUrl && lastUrl.Length > 0 && File.Exists(path);
}
