using Kiln;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>Tells when a group of files has loaded. Ask <see cref="AllDataLoaded"/> first: by then it may be too late to listen.</summary>
public sealed class WebFilesContainer
{
    private readonly List<WebFile> _files;

    public WebFilesContainer(List<WebFile> webFiles)
    {
        _files = webFiles;
        foreach (WebFile file in _files.Where(static file => !file.IsLoaded()))
        {
            file.OnFileLoaded += CheckFileIsLoadedStatuses;
        }
    }

    /// <summary>Raised once.</summary>
    public event Action? OnAllDataLoaded;

    public bool AllDataLoaded() => _files.TrueForAll(static file => file.IsLoaded());

    public void CheckFileIsLoadedStatuses()
    {
        if (AllDataLoaded())
        {
            Action? listeners = OnAllDataLoaded;
            OnAllDataLoaded = null;
            Guard.Raise(listeners);
        }
    }
}
