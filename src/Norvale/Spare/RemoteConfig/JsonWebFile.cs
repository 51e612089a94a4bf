/*
 * Loads a JSON document from the address in Source and turns it into a T. LoadFile asks
 * WebFileLoader for the text, and the callback validates it, fills LoadedFile and returns whether
 * the text was accepted. If T has the HasWebFiles attribute, the files it names are loaded next,
 * and IsLoaded waits for them unless FileLoadDisabled is set. Without an address, the default
 * content is used.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.Services.Analytics;
using Norvale.Services.Json;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>A document of its own that a configuration names by its address. It has loaded when all that it names has loaded too.</summary>
public class JsonWebFile<T> : WebFile<T>
    where T : class, IValidatableConfig, new()
{
    /// <summary>
    /// Looked up once for each T, because every closed generic type has static fields of its own.
    /// </summary>
    private static readonly bool HasWebFiles = typeof(T).IsDefined(typeof(HasWebFilesAttribute), inherit: true);

    /// <summary>
    /// Used for validation alone; the content that was read goes to LoadedFile.
    /// </summary>
    private readonly T _config = new();
    private readonly string _includedInConfig;
    private WebFilesContainer? _webFilesContainer;

    public JsonWebFile() : this("")
    {
    }

    /// <param name="includedInConfig">The key of the configuration that names the file.</param>
    public JsonWebFile(string includedInConfig)
    {
        _includedInConfig = includedInConfig;
        JsonWebFileData = JsonWebFileData.Of<T>();
        _config.Initialize().Forget();
    }

    [JsonIgnore]
    public JsonWebFileData JsonWebFileData { get; }

    public override bool IsLoaded() => base.IsLoaded() && (!HasWebFiles || FileLoadDisabled || _webFilesContainer?.AllDataLoaded() == true);

    public override void LoadFile()
    {
        if (string.IsNullOrEmpty(Source))
        {
            LoadedFile = GetDefault();
        }
        else
        {
            WebFileLoader.Instance.GetText(Source, LoadSequentially, DeserializeJsonAndGetResultOfValidity, LoadPriority);
        }
    }

    /// <summary>Whether the text is any use.</summary>
    public async Task<bool> DeserializeJsonAndGetResultOfValidity(string? jsonText)
    {
        jsonText ??= "";
        // Rejected text leaves LoadedFile as it was and raises no loaded event.
        if (!(await _config.IsConfigValid(jsonText)).IsValid)
        {
            // The name joins both keys: "shop" and "offers" are tracked as "shop_offers".
            AnalyticsHelper.ConfigSettings.TrackNotAcceptedByUrlConfig($"{_includedInConfig}_{JsonWebFileData.WebFileKey}", Source);
            return false;
        }
        LoadedFile = JsonConvert.DeserializeObject<T>(jsonText, JsonTools.GetJsonSerializerSetting());
        if (HasWebFiles)
        {
            LoadWebFiles();
        }
        else
        {
            CallFileLoadedEvent();
        }
        return true;
    }

    private void LoadWebFiles()
    {
        List<WebFile> files = LoadedFile!.CollectWebFiles();
        _webFilesContainer = new WebFilesContainer(files);
        // Attached before any file starts, so that files which finish at once are not missed.
        _webFilesContainer.OnAllDataLoaded += CallFileLoadedEvent;
        // The files take over this one's order and priority, which must be set before Load to
        // count for the request.
        foreach (WebFile file in files)
        {
            (file.LoadSequentially, file.LoadPriority) = (LoadSequentially, LoadPriority);
            file.Load();
        }
        CallFileLoadedEvent(); // when everything was here already, nobody else says so
    }
}
