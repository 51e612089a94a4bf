using Kiln;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>A file of the web that a configuration names.</summary>
public abstract class WebFile : IWebFileLoader
{
    /// <summary>Raised once, when it has loaded; then everybody who listened is forgotten.</summary>
    public event Action? OnFileLoaded;

    /// <summary>Raised whenever the search for it has ended without it.</summary>
    public event Action? OnFileMissing;

    /// <summary>The default is all it shows; it counts as loaded.</summary>
    public bool FileLoadDisabled { get; set; }

    public JobPriority LoadPriority { get; set; }

    /// <summary>After the others that load, or at once beside them.</summary>
    public bool LoadSequentially { get; set; } = true;

    public virtual void Load()
    {
        if (!FileLoadDisabled)
        {
            LoadFile();
        }
    }

    public abstract bool IsLoaded();

    public abstract void LoadFile();

    public void CallFileLoadedEvent()
    {
        if (!IsLoaded())
        {
            Guard.Raise(OnFileMissing);
            return;
        }
        Action? listeners = OnFileLoaded;
        OnFileLoaded = null;
        Guard.Raise(listeners);
    }
}
