/*
 * Feeds archives made in memory to the level settings and checks which levels, dictionary and
 * progress the game then uses. Answer replaces the network and counts requests, Update names an
 * address and steps the host until the download jobs end, and Load does both for a pack that must
 * succeed. Open reads a level without the remembered one, so it shows what the pack or the game
 * itself holds. Several tests call LevelInfo.CacheData after touching the files, so that these are
 * read again.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using Norvale.Data;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Tests;

/// <summary>Packs from the web, good and bad. Whatever comes, the player can play on.</summary>
public sealed class LevelPackDownloadTests : IDisposable
{
    private const string Url = "https://levels.test/Pack.zip";
    private const string Other = "https://levels.test/other.zip";
    /// <summary>
    /// Level 0 is the good one. After it come a word of seven letters in a height of two, a
    /// crossword without a list, a bare number, and a level that has the same word twice but for a
    /// capital.
    /// </summary>
    private const string Pack = """
        {"levels":[{"crossword":{"width":1,"height":3,"list":[{"p":[0,0],"w":"new","h":true}]}},
        {"crossword":{"width":1,"height":2,"list":[{"p":[0,0],"w":"toolong","h":true}]}},
        {"crossword":{"width":1,"height":2}}, 5,
        {"crossword":{"width":2,"height":3,"list":[{"p":[0,0],"w":"new","h":true},{"p":[1,0],"w":"New","h":true}]}}]}
        """;

    private readonly ConfiguredGame _game = new();
    private int _requests;

    /// <summary>
    /// Takes away the reports of the start, so that a test counts just its own.
    /// </summary>
    public LevelPackDownloadTests() => _game.TakeReports();

    private LocaleLevelsSettings Settings => _game.Settings.LevelsSettings.Locales["en"];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ADownloadedPackTakesTheOldOnesPlace()
    {
        Assert.Equal(LevelInfo.LevelSourceDefaultResourceValue, Open(0).LevelSource);
        // The two known files are recognised by name, whatever folder they are in, and land side
        // by side. The others are left out, also the one whose path climbs out of the folder.
        Load(
            ("somewhere/levels.txt", Pack),
            ("words_list.txt", "New\r\n\r\n wen \n"),
            ("readme.txt", "Hello"),
            ("folder/", ""),
            ("../../escaped.txt", "Boo"));

        Assert.Equal(("new", Url), (Open(0).Words[0].Word, Open(0).LevelSource));
        // Blanks, empty lines and capitals in the list do no harm. The list replaces the game's
        // own, which is why "act" is unknown now.
        Assert.True(LevelInfo.IsWordInDictionary("new") && LevelInfo.IsWordInDictionary("wen") && !LevelInfo.IsWordInDictionary("act"));
        Assert.Equal(["levels.txt", "words_list.txt"], Directory.GetFiles(Settings.LevelsAndDictionaryDirectory).Select(Path.GetFileName).Order());
        Assert.DoesNotContain(
            Directory.GetFiles(_game.Host.PersistentFolder, "*", SearchOption.AllDirectories),
            static file => file.EndsWith("escaped.txt") || file.EndsWith(".zip"));
        string report = Assert.Single(_game.TakeReports());
        // The first closing brace ends the inserted value, and the other four stand for two in the
        // report.
        Assert.EndsWith($"levels_loaded_from: {Url}, dictionary_loaded_from: {Url}}}}}", report);

        Configure(LocaleLevelsSettings.DefaultUrl);
        Assert.Equal((LevelInfo.LevelSourceDefaultResourceValue, true), (Open(0).LevelSource, LevelInfo.IsWordInDictionary("act")));
        // Going back to the first address uses the files still on disk, so the count of requests
        // stays at 1.
        Configure(Url);
        Assert.Equal((Url, false, 1), (Open(0).LevelSource, LevelInfo.IsWordInDictionary("act"), _requests));
    }

    [Fact]
    public void AnArchiveIsFetchedOnceAlsoWhenItIsOfNoUse()
    {
        // A failed request is tried again, a useless archive is not: the 404 and the first archive
        // make 2 requests, and the third update adds none.
        Answer(static () => new HttpResponseMessage(HttpStatusCode.NotFound));
        Update(Url);
        Answer(static () => new HttpResponseMessage { Content = new ByteArrayContent(Zip(("levels.json", Pack))) });
        Update(Url);
        Update(Url);
        Assert.Equal(2, _requests);
        Answer(static () => new HttpResponseMessage { Content = new ByteArrayContent(Zip(("words_list.txt", "new"))) });
        Update(Other);
        // Addresses that differ just in capitals count as the same, so the count stays at 3.
        Update(Other.ToUpperInvariant());
        Assert.Equal(3, _requests);
        // Without its last two characters the JSON is not closed. Such an archive is remembered as
        // well and not fetched again.
        Answer(static () => new HttpResponseMessage { Content = new ByteArrayContent(Zip(("levels.txt", Pack[..^2]))) });
        Update(Url + "?slip");
        Update(Url + "?slip");
        Assert.Equal(4, _requests);
        Assert.Equal(
            [$"levels_en: The pack {Url} has no levels.txt and no words_list.txt.", $"levels_en: The pack {Other} has no levels.txt."],
            _game.Host.Log.History.Select(static line => line.Text).Where(static text => text.Contains("has no")));
    }

    [Theory]
    [InlineData("levels.txt", null)]
    [InlineData("levels.txt", "{\"levels\":[")]
    [InlineData("words_list.txt", null)]
    public void WhatGetsLostOrDamagedIsFetchedAgain(string file, string? text)
    {
        Load(("levels.txt", Pack), ("words_list.txt", "new"));
        string path = Path.Combine(Settings.LevelsAndDictionaryDirectory, file);
        File.Delete(path);
        if (text is not null)
        {
            File.WriteAllText(path, text);
        }
        LevelInfo.CacheData();
        // Fetching the same pack again is a repair and must keep the begun crossword, even with
        // ForceUpdate set.
        GameLevelData.Current.CrosswordState = "begun";
        Settings.ForceUpdate = true;
        Update(Url);
        Update(Url);
        // Two requests: one by Load and one for the repair. The second update finds everything in
        // place.
        Assert.Equal((Url, true, 2), (Open(0).LevelSource, LevelInfo.IsWordInDictionary("new"), _requests));
        Assert.Equal("begun", GameLevelData.Current.CrosswordState);
    }

    /// <summary>
    /// The cut of 40 bytes takes away the end of the zip, where its list of files stands. In the
    /// last case the long number text fills most of the archive, so the damage hits the word list
    /// while levels.txt can still be read. Even then nothing of the archive may be used.
    /// </summary>
    public static TheoryData<string, byte[]> BrokenArchives => new()
    {
        { "no archive", Encoding.UTF8.GetBytes("<html>") },
        { "a comma too many", Zip(("levels.txt", Pack.Replace("}]}}", "}]}},")), ("words_list.txt", "other")) },
        { "it breaks off", Zip(("levels.txt", Pack), ("words_list.txt", "new"))[..^40] },
        { "its end is damaged", Damage(Zip(("levels.txt", Pack), ("words_list.txt", string.Concat(Enumerable.Range(0, 5000))))) },
    };

    [Theory]
    [MemberData(nameof(BrokenArchives))]
    public void ABrokenArchiveChangesNothing(string reason, byte[] archive)
    {
        Load(("levels.txt", Pack), ("words_list.txt", "new"));
        Answer(() => new HttpResponseMessage { Content = new ByteArrayContent(archive) });
        Update(Other);

        // Forgets what is in memory, so that the next lines prove the files on disk are still the
        // old ones.
        LevelInfo.CacheData();
        Assert.True(Open(0).Words[0].Word == "new" && LevelInfo.IsWordInDictionary("new"), reason);
        Assert.Equal(Url, Settings.LastLoadedArchiveUrl);
        Assert.Contains(_game.Host.Log.History, static line => line.Text.StartsWith($"levels_en: The pack {Other} cannot be used."));
        Assert.Equal(2, Directory.GetFiles(Settings.LevelsAndDictionaryDirectory).Length);
    }

    [Fact]
    public void WhatCannotBeReadComesFromTheGameItself()
    {
        Load(("levels.txt", Pack));
        // These are the four bad levels of Pack. Each is replaced by one of the game's own, while
        // level 0 of the same pack stays in use.
        foreach (LevelInfo unreadable in (LevelInfo[])[Open(1), Open(2), Open(3), Open(4)])
        {
            Assert.Equal((LevelInfo.LevelSourceDefaultResourceValue, false), (unreadable.LevelSource, unreadable.IsRepeatLevel));
            Assert.NotEmpty(unreadable.Words);
        }
        // The log counts levels from one, so id 1 is called level 2.
        Assert.Contains(_game.Host.Log.History, static line => line.Text.StartsWith($"levels_en: Level 2 of the pack {Url} cannot be read."));

        foreach (string damaged in (string[])["{\"levels\":[", "{\"levels\":[]}", "[]", ""])
        {
            File.WriteAllText(Settings.LevelsFilePath, damaged);
            LevelInfo.CacheData();
            Assert.Equal(LevelInfo.LevelSourceDefaultResourceValue, Open(0).LevelSource);
        }
    }

    [Fact]
    public void AShorterPackOrAnEmptyWordListLeavesTheProgressAlone()
    {
        // The pack has five levels, far fewer than 700. The progress must neither shrink to fit
        // nor leave the player without words.
        GameLevelData.Current.SetCheatPanelLevelId("en", 700);
        Load(("levels.txt", Pack), ("words_list.txt", "\n"));
        Assert.Equal((700, 700), (GameLevelData.Current.TotalUnlockedLevelId, GameLevelData.Current.GetCurrentGameLevelId()));
        Assert.NotEmpty(Open(700).Words);
        Assert.False(LevelInfo.IsWordInDictionary("new"));
    }

    [Fact]
    public void TheLevelBegunStaysTheSameUnlessTheNewPackSaysOtherwise()
    {
        // The type Default remembers the level it opens, unlike None in Open. So after the
        // download this level keeps its words, while Open already gives those of the new pack.
        LevelInfo begun = new(0, LevelInfo.LevelType.Default);
        GameLevelData.Current.CrosswordState = "begun";
        Load(("levels.txt", Pack));
        Assert.Equal(begun.Words, new LevelInfo(0, LevelInfo.LevelType.Default).Words);
        Assert.Equal("new", Open(0).Words[0].Word);

        // ForceUpdate with a new address overrides that memory: the level changes, and the state
        // of the crossword, which belonged to the old words, is emptied.
        Settings.ForceUpdate = true;
        Update("https://levels.test/forced.zip");
        Assert.Equal("new", new LevelInfo(0, LevelInfo.LevelType.Default).Words[0].Word);
        Assert.Equal("", GameLevelData.Current.CrosswordState);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("{}")]
    [InlineData("[1]")]
    public void ADamagedMemoryOfTheLevelIsForgotten(string remembered)
    {
        // Plants an unusable text as the remembered level 3. Opening it must then give the same
        // words as reading the level without any memory.
        LevelInfo.SetSavedLevelInfo(LevelInfo.LevelType.Default, "en", new SavedLevelInfo { LevelId = 3, LevelInfo = remembered });
        Assert.Equal(Open(3).Words, new LevelInfo(3, LevelInfo.LevelType.Default).Words);
    }

    private static LevelInfo Open(int levelId) => new(levelId, LevelInfo.LevelType.None);

    private static byte[] Zip(params (string Name, string Text)[] files)
    {
        using MemoryStream bytes = new();
        // The archive has to be disposed before the bytes are taken, because its list of files is
        // written then.
        using (ZipArchive archive = new(bytes, ZipArchiveMode.Create))
        {
            foreach ((string name, string text) in files)
            {
                using Stream entry = archive.CreateEntry(name).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }
        return bytes.ToArray();
    }

    /// <summary>The list of files at its end is whole, but not the last file.</summary>
    private static byte[] Damage(byte[] archive)
    {
        // Clears a quarter of the bytes from the middle on: of 8000, those from 4000 to 5999.
        archive.AsSpan(archive.Length / 2, archive.Length / 4).Clear();
        return archive;
    }

    private void Load(params (string Name, string Text)[] files)
    {
        // The response is built anew for each request, since its content is used up by the
        // reading.
        Answer(() => new HttpResponseMessage { Content = new ByteArrayContent(Zip(files)) });
        Update(Url);
        // Stops a test here if its setup failed, before later checks can mislead.
        Assert.Equal(Url, Settings.LastLoadedArchiveUrl);
    }

    private void Answer(Func<HttpResponseMessage> answer) => _game.Host.Web.Answer = _ =>
    {
        _requests++;
        return answer();
    };

    /// <summary>The configuration names an archive; some frames later it was fetched, or not.</summary>
    private void Update(string url)
    {
        Configure(url);
        TaskCompletionSource done = new();
        // Subscribes before the host steps on, or the end of the jobs could be missed. The end
        // also comes when nothing has to be fetched, so repeated updates do not hang.
        JobManager.Instance.SubscribeToEndOneCall(_ => done.SetResult(), JobListsNames.Default);
        _game.Host.StepUntil(done.Task);
    }

    private void Configure(string url)
    {
        Settings.Url = url;
        // The changed settings are kept first, and then Update runs to its end, so that the caller
        // finds the new address in force.
        ConfiguredGame.Keep(Settings);
        _game.Host.StepUntil(Settings.Update(cache: false));
    }
}
