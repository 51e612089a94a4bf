/*
 * Drives WebFileLoader, the web files built on it and the path helpers against a headless host
 * whose web is a delegate. The constructor fills a temporary folder with packaged files, and Open
 * installs the delegate and sets up a new job manager and loader. Tests then call the loader, step
 * frames through Wait and compare what the callbacks wrote to _answers with the addresses in
 * _asked. To lose what is in memory but keep the disk, a test replaces _host with its Restart and
 * must then call Open again.
 */
using System.Net;
using Kiln;
using Newtonsoft.Json;
using QuenMark.Utils;
using QuenMark.Utils.Helpers;
using QuenMark.Utils.WebFileLoader;
using SkiaSharp;

namespace Quenmark.Tests.Utils;

public sealed class WebFileLoaderTests : IDisposable
{
    private const string Url = "https://files.example/a.png";

    /// <summary>
    /// xUnit makes a new instance for each test case, so the folder and both lists start fresh
    /// every time.
    /// </summary>
    private readonly string _packaged = Directory.CreateTempSubdirectory("packaged-").FullName;
    private readonly List<string> _asked = [];
    private readonly List<string> _answers = [];
    private HeadlessHost _host;
    /// <summary>
    /// Null makes the web answer 404. It is read when a request arrives, so a test can change it
    /// between requests.
    /// </summary>
    private byte[]? _served = MakePicture(8);

    public WebFileLoaderTests()
    {
        WholeFile.Write(Path.Combine(_packaged, "Cache/CoinsStack.png"), MakePicture(24));
        WholeFile.Write(Path.Combine(_packaged, "Cache/rules.txt"), "packaged");
        // The player's folder lies inside the packaged one, so the single delete in Dispose clears
        // both.
        _host = new HeadlessHost { Packaged = new PackagedFiles(_packaged), PersistentFolder = Path.Combine(_packaged, "Player") };
        Open();
    }

    /// <summary>
    /// Looked up on each use, because Open makes a new loader after a restart.
    /// </summary>
    private static WebFileLoader Loader => WebFileLoader.Instance;

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_packaged, recursive: true);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RequestsForOneAddressShareItsDownload(bool isSequential)
    {
        // No frame is stepped between these two calls, so the second joins a download that is
        // still under way: two answers, one entry in _asked.
        Loader.GetTexture(Url, isSequential, info => _answers.Add($"texture {info.Texture?.NaturalSize.X}"));
        Loader.GetSprite(Url, false, info => _answers.Add($"sprite {info.Sprite?.NaturalSize.X}"));
        Wait(() => _answers.Count == 2);
        Assert.Equal(["texture 8", "sprite 8"], _answers);
        Assert.Equal([Url], _asked);
        Assert.True(WebFileLoader.IsInFileSystem(Url));

        // No Wait follows, because a picture in memory is answered before GetTexture returns.
        Loader.GetTexture(Url, isSequential, info => _answers.Add("from memory"));
        Assert.Equal("from memory", _answers[^1]);

        _host = _host.Restart();
        Open();
        // Neither the decoding nor a download that waits for the network holds anybody up.
        _host.Device.Reachability = Reachability.None;
        Loader.GetTexture("https://files.example/new.png", isSequential, _ => _answers.Add("offline"));
        Loader.GetTexture(Url, isSequential, info => _answers.Add($"from disk {info.Texture?.NaturalSize.X}"));
        // The disk, unlike the memory, does not answer within the call.
        Assert.Equal("from memory", _answers[^1]);
        Wait(() => _answers[^1] == "from disk 8");
        Assert.Single(_asked);
    }

    [Fact]
    public void AFailedDownloadAnswersEverybodyAndMayBeTriedAgain()
    {
        _served = null;
        Ask();
        Ask();
        Wait(() => _answers.Count == 2);
        Ask();
        Wait(() => _answers.Count == 3);
        Assert.Equal(["none", "none", "none"], _answers);
        // Two requests have failed by now, the shared one and the third call's, yet only one line
        // of the log names the address.
        Assert.Single(_host.Log.History, static line => line.Text.Contains(Url));
        _served = MakePicture(8);
        Ask();
        Wait(() => _answers.Count == 4);
        Assert.Equal("8", _answers[3]);
        Assert.Equal(3, _asked.Count);
    }

    /// <summary>
    /// Each comes with status 200, so only the content can rule it out. The first 40 bytes of a PNG
    /// hold its signature and header (8 + 25 bytes) but no complete pixel data; 17 &lt;&lt; 20 is
    /// 17,825,792 bytes.
    /// </summary>
    public static TheoryData<string, byte[]> UselessAnswers => new()
    {
        { "cut off", MakePicture(8)[..40] },
        { "a web page", "<html>"u8.ToArray() },
        { "too many pixels", MakePicture(4097, 1) },
        { "too many bytes", new byte[17 << 20] },
    };

    [Theory]
    [MemberData(nameof(UselessAnswers), DisableDiscoveryEnumeration = true)] // or the test's id would hold them all
    public void WhatCameWholeAndIsNoUsablePictureIsAskedForOnceInARun(string what, byte[] answer)
    {
        _served = answer;
        // Each round waits for its answer before the next one asks, so a single request shows a
        // remembered refusal and not a shared download.
        for (int i = 1; i <= 3; i++)
        {
            Ask();
            Wait(() => _answers.Count == i);
        }
        Assert.Equal(["none", "none", "none"], _answers);
        Assert.True(_asked.Count == 1, what);
        Assert.Contains(_host.Log.History, static line => line.Text.Contains(Url));

        _served = MakePicture(8);
        _host = _host.Restart();
        Open();
        Ask();
        Wait(() => _answers.Count == 4);
        Assert.Equal("8", _answers[3]);
    }

    [Fact]
    public void ACachedFileThatSomebodyHoldsCountsAsNotThere()
    {
        // The cached picture is 30 wide and the served one 8, so the width in the answer tells
        // where it came from.
        FileHelper.SaveFile(MakePicture(30), Md5Helper.GetMD5(Url));
        using FileStream held = File.Open(FileHelper.FilePath(Md5Helper.GetMD5(Url))!, FileMode.Open, FileAccess.Read, FileShare.None);
        Assert.Null(Loader.TryGetLocalTexture(Url).Texture);
        Assert.Null(Loader.TryGetLocalText(Url));
        Ask();
        Wait(() => _answers.Count == 1);
        Assert.Equal(["8"], _answers);
    }

    [Fact]
    public void ABrokenFileOfTheCacheIsFetchedAnew()
    {
        FileHelper.SaveFile(MakePicture(30)[..40], Md5Helper.GetMD5(Url));
        Ask();
        Wait(() => _answers.Count == 1);
        Assert.Equal(["8"], _answers);
    }

    [Theory]
    [InlineData("")]
    [InlineData("Nowhere")]
    [InlineData("../../secret")]
    [InlineData("/etc/hostname")]
    [InlineData("file:///etc/hostname")]
    [InlineData("ftp://files.example/a.png")]
    [InlineData("https://files.example/a b.png")]
    public void OnlyTheWebAndTheCacheAreAsked(string source)
    {
        // Plants a valid picture one level above the persistent folder, where "../../secret" would
        // lead from a directory inside it. Reaching it would give an answer that is not empty.
        WholeFile.Write(Path.Combine(Path.GetDirectoryName(_host.PersistentFolder)!, "secret"), MakePicture(8));
        Loader.GetTexture(source, false, info => _answers.Add($"{info.Texture}"));
        Loader.GetText(source, false, text => Take($"{text}"));
        _host.Step(3);
        // A null picture and a null text both print as an empty string, so this also checks that
        // each callback ran once within the three frames.
        Assert.Equal(["", ""], _answers);
        Assert.Empty(_asked);
        Assert.False(WebFileLoader.IsInFileSystem(source));
    }

    [Fact]
    public void ATextThatItsReaderRejectsIsNotKept()
    {
        _served = "text"u8.ToArray();
        List<Exception> failures = [];
        _host.Failed = failures.Add;
        // Both readers are given the same download. Take accepts it, but one rejection is enough
        // to keep the text off the disk.
        Loader.GetText(Url, true, Fail);
        Loader.GetText(Url, false, Take);
        Wait(() => _answers.Count == 1);
        Assert.False(File.Exists(FileHelper.FilePath(Md5Helper.GetMD5(Url))));
        Assert.Single(failures);

        _host = _host.Restart();
        Open();
        Loader.GetText(Url, true, Take);
        Wait(() => _answers.Count == 2);
        Assert.Equal("text", FileHelper.GetText(Md5Helper.GetMD5(Url)));
        // One request for each run, since the two readers of the first run shared theirs.
        Assert.Equal(2, _asked.Count);

        static async Task<bool> Fail(string? text)
        {
            // The namespace is needed because Wait alone means this class's own method. The
            // exception comes a frame later, when the reader has already handed back its task.
            await Kiln.Wait.Frame();
            throw new InvalidDataException("No JSON.");
        }
    }

    [Fact]
    public void ADamagedTextOfTheCacheIsFetchedAnew()
    {
        _served = "whole"u8.ToArray();
        _host.Failed = static _ => { };
        FileHelper.SaveFile("dam", Md5Helper.GetMD5(Url));
        // The reader is called twice: it throws on the stored "dam", and the loader then downloads
        // the text and passes it "whole".
        Loader.GetText(Url, true, text => text == "dam" ? throw new InvalidDataException("No JSON.") : Take(text));
        Wait(() => _answers.Count == 1);
        Loader.GetText(Url, true, Take);
        Assert.Equal(["whole", "whole"], _answers);
        Assert.Equal("whole", FileHelper.GetText(Md5Helper.GetMD5(Url)));
    }

    [Fact]
    public void OfflineADownloadWaitsAndAStoppedOneLetsItsWaitersGo()
    {
        _host.Device.Reachability = Reachability.None;
        Loader.GetTexture(Url, true, info => _answers.Add($"{info.Texture?.NaturalSize.X ?? 0}"));
        _host.Step(5);
        Assert.Empty(_asked);
        // Joins the download that waits for the network. Breaking the job list has to answer both
        // callers, the first with a null texture that turns into 0.
        Loader.GetTexture(Url, false, info => _answers.Add("waiter"));
        JobManager.Instance.Break(JobListsNames.WebFileLoads);
        _host.Step(2);
        Assert.Equal(["0", "waiter"], _answers);
        _host.Device.Reachability = Reachability.LocalNetwork;
        // The stopped download must leave nothing behind that keeps the same address from being
        // requested again.
        Ask();
        Wait(() => _answers.Count == 3);
        Assert.Equal("8", _answers[^1]);
    }

    [Fact]
    public void APictureShowsItsPackagedDefaultUntilItHasCome()
    {
        SpriteWebFile file = new("CoinsStack", new(4, 5, 6, 7)) { Source = Url };
        int loaded = 0;
        file.OnFileLoaded += () => loaded++;
        Art? byDefault = file.Value;
        Assert.Equal(24, byDefault?.NaturalSize.X);
        // Reading Value twice gives the same object, so the default is not made anew for each
        // read.
        Assert.Same(byDefault, file.Value);
        file.Load();
        Wait(file.IsLoaded);
        Assert.Equal(8, file.Value?.NaturalSize.X);
        // The load and this explicit call together raise the event just once.
        file.CallFileLoadedEvent();
        Assert.Equal(1, loaded);

        // With neither a source nor a default, Load does not make the file count as loaded.
        // Disabling it does, although its Value stays null.
        SpriteWebFile nothing = new();
        nothing.Load();
        Assert.False(nothing.IsLoaded());
        nothing.FileLoadDisabled = true;
        Assert.True(nothing.IsLoaded());
        Assert.Null(nothing.Value);
    }

    [Fact]
    public void AStoredFileKeepsItsNamesAndNotItsPicture()
    {
        // Top belongs to PlateArt, so its absence from the JSON shows that the loaded picture was
        // left out.
        SpriteWebFile file = new("CoinsStack", new(4, 5, 6, 7)) { Source = Url, LoadedFile = new PlateArt { Top = SKColors.Red } };
        string json = JsonConvert.SerializeObject(file);
        Assert.DoesNotContain("Top", json);
        SpriteWebFile read = JsonConvert.DeserializeObject<SpriteWebFile>(json)!;
        Assert.Equal((Url, "CoinsStack", file.BorderForSlice, null), (read.Source, read.DefaultSource, read.BorderForSlice, read.LoadedFile));
    }

    [Fact]
    public void TheFilesOfAConfigurationAreFoundInItsMarkedObjects()
    {
        // Only the first icon has to be downloaded. Title and the second icon have a packaged
        // default and no source, and the one in the map is disabled.
        Offers offers = new()
        {
            List = [new Offer { Icon = new() { Source = Url } }, new Offer { Icon = new("CoinsStack") }],
            Map = new() { ["a"] = new Offer { Icon = new() { FileLoadDisabled = true } } },
        };
        int set = 0, complete = 0;
        List<WebFile> files = offers.CollectWebFilesAndStartLoad(_ => set++);
        // The order is the object's own file, then the list, then the map. The icon of Unmarked is
        // missing because that field lacks the attribute.
        Assert.Equal([offers.Title, offers.List[0].Icon, offers.List[1].Icon, offers.Map["a"].Icon], files);
        Assert.Equal(4, set);
        Assert.False(offers.Files!.AllDataLoaded());
        // An inner offer has a container of its own, which can be complete while the outer one
        // still waits for another offer's icon.
        Assert.True(offers.List[1].Files!.AllDataLoaded());
        offers.Files.OnAllDataLoaded += () => complete++;
        Wait(offers.Files.AllDataLoaded);
        Assert.Equal(1, complete);
        // A file that is null is passed over, and empty collections add nothing.
        Assert.True(new Offers { Title = null! }.CollectWebFiles() is []);
    }

    [Fact]
    public void PackagedTextsComeAtOnce()
    {
        // The name goes without folder and extension: "rules" finds Cache/rules.txt, and the
        // answer comes within the call.
        Loader.GetText("rules", true, Take);
        Assert.Equal(["packaged"], _answers);
        Assert.Equal("a/b", UrlPath.Combine("a/", "/b"));
        Assert.Equal("a/b//c", UrlPath.Combine(["a/", "b/", "c"]));
        Assert.Equal("a/", UrlPath.Combine(["a/"]));
    }

    /// <summary>
    /// Without a height the picture is square. Its width serves as its mark: 8 is served, 24
    /// packaged, 30 cached.
    /// </summary>
    private static byte[] MakePicture(int width, int? height = null)
    {
        using SKBitmap bitmap = new(width, height ?? width);
        return bitmap.Encode(SKEncodedImageFormat.Png, 90).ToArray();
    }

    private void Open()
    {
        // The delegate belongs to one host, so it has to be set again after each restart.
        _host.Web.Answer = request =>
        {
            // Transfers may call this from several threads at once, and a List does not allow
            // concurrent adds.
            lock (_asked)
            {
                _asked.Add(request.RequestUri!.AbsoluteUri);
            }
            return _served is null ? new(HttpStatusCode.NotFound) : new(HttpStatusCode.OK) { Content = new ByteArrayContent(_served) };
        };
        _host.StepUntil(Task.WhenAll(new JobManager().Setup(), new WebFileLoader().Setup()));
    }

    private void Ask() => Loader.GetTexture(Url, false, info => _answers.Add(info.Texture is { } texture ? $"{texture.NaturalSize.X}" : "none"));

    /// <summary>
    /// Returning true accepts the text, which lets the loader keep it.
    /// </summary>
    private Task<bool> Take(string? text)
    {
        _answers.Add($"{text}");
        return Task.FromResult(true);
    }

    /// <summary>The transfers run on other threads, so the frames leave them time.</summary>
    private void Wait(Func<bool> isSo) => _host.StepUntil(Kiln.Wait.Until(isSo));

    public sealed class Offers
    {
        public SpriteWebFile Title = new("CoinsStack");

        [HasWebFiles]
        public List<Offer> List = [];

        [HasWebFiles]
        public Dictionary<string, Offer> Map = [];

        public WebFilesContainer? Files;
        public Offer Unmarked = new();
    }

    public sealed class Offer
    {
        public SpriteWebFile Icon = new();
        public WebFilesContainer? Files;
    }
}
