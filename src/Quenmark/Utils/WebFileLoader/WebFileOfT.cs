using Newtonsoft.Json;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>A file of the web that shows a default until it is there.</summary>
public abstract class WebFile<T> : WebFile where T : class
{
    /// <summary>Its address, or the name of a packaged copy.</summary>
    public string Source { get; set; } = "";

    [JsonIgnore]
    public T? LoadedFile { get; set; }

    [JsonIgnore]
    public T? Value => FileLoadDisabled || !IsLoaded() ? GetDefault() : LoadedFile;

    public override bool IsLoaded() => FileLoadDisabled || LoadedFile is not null;

    public virtual T? GetDefault() => null;

    public override string ToString() => $"{typeof(T).Name}-{Source}";
}
