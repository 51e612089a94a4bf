using System.Text;
using Kiln;
using QuenMark.Utils.Helpers;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>
/// Turns an address, or the name of a packaged file, into a text or a picture. It looks into its memory, among the packaged
/// copies and into the cache on the disk before it downloads; requests for the same address share one download.
/// </summary>
public sealed class WebFileLoader : BaseSystem<WebFileLoader>
{
    /// <summary>Apart from the downloads, which wait for a network.</summary>
    private const string ReadsList = "WebFileReads";

    private const long MostPictureBytes = 16 << 20;

    private readonly Dictionary<string, string> _loadedTexts = [];
    private readonly Dictionary<string, Art> _loadedTextures = [];
    private readonly Dictionary<string, List<TextResponse>> _textResponseWaiters = [];
    private readonly Dictionary<string, List<Action<WebFileInfo>>> _textureResponseWaiters = [];

    /// <summary>What they hold came whole and is no picture for the game. In this run they are not asked again.</summary>
    private readonly HashSet<string> _addressesWithoutPicture = [];

    private WebFileListener _listener = null!;

    /// <summary>Takes the text, or null. If it fails, the text is not kept for the next start.</summary>
    public delegate Task<bool> TextResponse(string? text);

    public static bool IsInFileSystem(string name) =>
        Host.Current.Packaged.HasArt(FileHelper.FilePathLocale(name)) || FileHelper.HasFile(FormatFileName(name));

    /// <summary>The name of a picture's file in the cache.</summary>
    public static string FormatFileName(string source) =>
        Uri.IsWellFormedUriString(source, UriKind.Absolute) ? Md5Helper.GetMD5(source) : source;

    public override async Task Setup()
    {
        _listener = KilnObjectHelper.CreateObject<WebFileListener>(dontDestroyOnLoad: true);
        await Wait.Frame();
        await base.Setup();
    }

    public void GetText(
        string url, bool loadSequentially, TextResponse response, JobPriority jobPriority = JobPriority.Default, params string[] folders)
    {
        if (TryGetLocalText(url, folders) is { } text)
        {
            AnswerAtOnce(text).Forget();
        }
        else
        {
            Load();
        }

        void Load() => Start(cancel => LoadText(url, response, folders, cancel), loadSequentially, jobPriority);

        async Task AnswerAtOnce(string text)
        {
            if (!await Answer(response, text) && FileHelper.HasFile(Md5Helper.GetMD5(url), folders))
            {
                DropText(url, folders);
                Load();
            }
        }
    }

    public void GetTexture(
        string url, bool loadSequentially, Action<WebFileInfo> response, JobPriority jobPriority = JobPriority.Default, params string[] folders)
    {
        if (FindTexture(url, folders) is { } texture)
        {
            response(new WebFileInfo(texture));
        }
        else if (FileHelper.HasFile(FormatFileName(url), folders))
        {
            Start(_ => ReadTexture(url, response, Load, folders), loadSequentially, jobPriority, ReadsList);
        }
        else
        {
            Load();
        }

        void Load() => Start(cancel => LoadTexture(url, response, folders, cancel), loadSequentially, jobPriority);
    }

    public void GetSprite(
        string url, bool loadSequentially, Action<WebFileInfo> response, JobPriority jobPriority = JobPriority.Default, params string[] folders) =>
        GetTexture(url, loadSequentially, response, jobPriority, folders);

    /// <summary>Downloads nothing.</summary>
    public string? TryGetLocalText(string url, params string[] folders)
    {
        if (_loadedTexts.TryGetValue(url, out string? text))
        {
            return text;
        }
        text = Host.Current.Packaged.ReadText(FileHelper.FilePathLocale(url, folders)) ?? FileHelper.GetText(Md5Helper.GetMD5(url), folders);
        return text is null ? null : _loadedTexts[url] = text;
    }

    /// <summary>Downloads nothing, and holds the frame up until a picture of the cache is decoded.</summary>
    public WebFileInfo TryGetLocalTexture(string url, params string[] folders) =>
        new(FindTexture(url, folders) ?? Keep(url, FileHelper.GetTexture(FormatFileName(url), folders)));

    public WebFileInfo TryGetLocalSprite(string url, params string[] folders) => TryGetLocalTexture(url, folders);

    /// <summary>A routine that is stopped, with its job or at the end of the game, stops the loading.</summary>
    private void Start(
        Func<CancellationToken, Task> load, bool loadSequentially, JobPriority priority, string listName = JobListsNames.WebFileLoads)
    {
        // The first pictures are wanted before the jobs are set up.
        if (loadSequentially && !JobManager.IsNull)
        {
            JobManager.Instance.AddJob(Steps(), null, priority, listName);
        }
        else
        {
            _listener.Run(Steps());
        }

        IEnumerable<Task?> Steps()
        {
            using CancellationTokenSource stop = new();
            try
            {
                yield return load(stop.Token);
            }
            finally
            {
                stop.Cancel();
            }
        }
    }

    private async Task LoadText(string url, TextResponse response, string[] folders, CancellationToken cancel)
    {
        if (TryGetLocalText(url, folders) is { } found)
        {
            if (await Answer(response, found))
            {
                return;
            }
            DropText(url, folders);
        }
        if (_textResponseWaiters.TryGetValue(url, out List<TextResponse>? waiters))
        {
            waiters.Add(response);
            return;
        }
        _textResponseWaiters.Add(url, [response]);
        WebReply? reply = null;
        try
        {
            reply = await Download(url, WebClient.DefaultMostBytes, cancel);
        }
        finally
        {
            // On its own, because the next download need not wait for what is done with this one.
            HandleText(url, reply is { IsSuccess: true } ? reply.Text : null, folders).Forget();
        }
    }

    /// <summary>A damaged text would be handed out for ever.</summary>
    private void DropText(string url, string[] folders)
    {
        _loadedTexts.Remove(url);
        FileHelper.DeleteFile(Md5Helper.GetMD5(url), folders);
    }

    private async Task HandleText(string url, string? text, string[] folders)
    {
        if (text is not null)
        {
            _loadedTexts[url] = text;
        }
        Task<bool> first = Answer(_textResponseWaiters[url][0], text);
        if (text is not null && await first)
        {
            Save(Encoding.UTF8.GetBytes(text), "text", Md5Helper.GetMD5(url), folders);
        }
        _textResponseWaiters.Remove(url, out List<TextResponse>? waiters);
        foreach (TextResponse waiter in waiters!.Skip(1))
        {
            Answer(waiter, text).Forget();
        }
    }

    /// <summary>What is at hand, without the cache on the disk.</summary>
    private Art? FindTexture(string url, string[] folders) =>
        _loadedTextures.GetValueOrDefault(url) ?? Keep(url, Host.Current.Packaged.LoadArt(FileHelper.FilePathLocale(url, folders)));

    private Art? Keep(string url, Art? texture) => texture is null ? null : _loadedTextures[url] = texture;

    /// <summary>From the cache, beside the frames: one that fills the window takes longer than a frame.</summary>
    private async Task ReadTexture(string url, Action<WebFileInfo> response, Action load, string[] folders)
    {
        Art? texture = FindTexture(url, folders);
        try
        {
            texture ??= Keep(url, await Host.Current.Background.Run(() => FileHelper.GetTexture(FormatFileName(url), folders)));
        }
        finally
        {
            if (texture is null)
            {
                load();
            }
        }
        if (texture is not null)
        {
            response(new WebFileInfo(texture));
        }
    }

    private async Task LoadTexture(string url, Action<WebFileInfo> response, string[] folders, CancellationToken cancel)
    {
        if (FindTexture(url, folders) is { } found)
        {
            response(new WebFileInfo(found));
            return;
        }
        if (_addressesWithoutPicture.Contains(url))
        {
            response(new WebFileInfo());
            return;
        }
        if (_textureResponseWaiters.TryGetValue(url, out List<Action<WebFileInfo>>? waiters))
        {
            waiters.Add(response);
            return;
        }
        _textureResponseWaiters.Add(url, waiters = [response]);
        WebFileInfo info = new();
        try
        {
            WebReply? reply = await Download(url, MostPictureBytes, cancel);
            if (reply is { IsSuccess: true } && await Host.Current.Background.Run(() => BitmapArt.TryDecode(reply.Body)) is { } texture)
            {
                info = new WebFileInfo(Keep(url, texture)) { FileSaveErrorMessage = Save(reply.Body, "image", Md5Helper.GetMD5(url), folders) };
            }
            else if (reply is { Result: WebResult.Success or WebResult.TooLong })
            {
                _addressesWithoutPicture.Add(url);
                Host.Current.Log.Write($"The game cannot use {url} as a picture.", LogKind.Warning);
            }
        }
        finally
        {
            _textureResponseWaiters.Remove(url);
            waiters.ForEach(waiter => Guard.Run((waiter, info), static call => call.waiter(call.info)));
        }
    }

    /// <summary>Null for what is no address of the web. Without a network it waits for one.</summary>
    private static async Task<WebReply?> Download(string url, long mostBytes, CancellationToken cancel)
    {
        if (!url.IsWellFormedWebAddress())
        {
            return null;
        }
        await Wait.Until(static () => Host.Current.Device.Reachability != Reachability.None, cancel);
        WebReply reply = await Host.Current.Web.Get(url, mostBytes: mostBytes, cancel: cancel);
        if (!reply.IsSuccess)
        {
            Host.Current.Log.WriteOnce($"{url} did not come. {reply.Error}", LogKind.Warning);
        }
        return reply;
    }

    /// <summary>Whether it took the text without failing.</summary>
    private static async Task<bool> Answer(TextResponse response, string? text)
    {
        try
        {
            await response(text);
            return true;
        }
        catch (Exception failure)
        {
            Host.Current.Failed(failure);
            return false;
        }
    }

    /// <summary>What went wrong, or nothing.</summary>
    private static string Save(byte[] bytes, string kind, string name, string[] folders)
    {
        try
        {
            FileHelper.SaveFile(bytes, name, folders);
            return "";
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Write($"Can't save {kind}. Exception: {failure.Message}", LogKind.Error);
            return failure.Message;
        }
    }
}
