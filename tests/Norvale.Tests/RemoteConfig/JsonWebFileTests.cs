/*
 * Tests how a JsonWebFile reads a text, checks it, waits for the files it names and reports what
 * it refuses. A temporary folder takes the place of the packaged files. The constructor puts the
 * schema of Postcard there, then sets up the job manager and the file loader on a headless host.
 * Each test writes texts under "Cache/" and loads them by source name.
 */
using System.ComponentModel.DataAnnotations;
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Json;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Tests;

public sealed class JsonWebFileTests : IDisposable
{
    private readonly string _packaged = Directory.CreateTempSubdirectory("packaged-").FullName;
    private readonly Reports _reports;

    public JsonWebFileTests()
    {
        // The schema is made from the class itself, so that the Required mark on Text becomes a
        // rule for the loaded texts.
        Write(JsonWebFileData.Of<Postcard>().PathToJsonSchemaValidationFile(), JsonTools.GetJsonSchemaGenerator().Generate(typeof(Postcard)).ToJson());
        _reports = new Reports(new HeadlessHost { Packaged = new PackagedFiles(_packaged) });
        _reports.Host.StepUntil(new JobManager().Setup());
        _reports.Host.StepUntil(new WebFileLoader().Setup());
    }

    public void Dispose()
    {
        _reports.Dispose();
        Directory.Delete(_packaged, recursive: true);
    }

    [Fact]
    public void HasLoadedWhenAllThatItNamesHas()
    {
        Write("Cache/card", """{ "Text": "Greetings", "Wait": "2h", "Next": { "Source": "next" } }""");
        JsonWebFile<Postcard> file = Load("card", out Func<int> timesLoaded);
        // The card has been read, but "next" is not there yet, so the card does not count as
        // loaded and its event has not been raised.
        Assert.Equal((false, 0), (file.IsLoaded(), timesLoaded()));

        Write("Cache/next", """{ "Text": "Farewell" }""");
        file.LoadedFile!.Next.Load();
        Assert.Equal((true, 1), (file.IsLoaded(), timesLoaded()));
        Assert.Equal(("Greetings", 2, "Farewell"), (file.Value!.Text, file.Value.Wait.TotalHours, file.Value.Next.Value!.Text));
    }

    /// <summary>
    /// The texts fail in three ways: the first lacks the required Text, the second is turned down
    /// by IsConfigValidInternal, and the third is cut off.
    /// </summary>
    [Theory]
    [InlineData("""{ "Wait": "2h" }""")]
    [InlineData("""{ "Text": "Nobody" }""")]
    [InlineData("""{ "Text": """)]
    public void TellsOfATextThatItRefuses(string text)
    {
        Write("Cache/card", text);
        JsonWebFile<Postcard> file = Load("card", out Func<int> timesLoaded);
        _reports.Host.Step();
        Assert.Equal((false, null, 0), (file.IsLoaded(), file.Value, timesLoaded()));
        Assert.Contains("nv_mail_settings_postcard: card", Assert.Single(_reports.Take()), StringComparison.Ordinal);
    }

    [Fact]
    public void AsksForNothingWithoutASource()
    {
        Assert.False(Load("", out _).IsLoaded());
        // Unnamed carries no JsonWebFileData attribute, and the constructor throws without one.
        Assert.Throws<InvalidOperationException>(static () => new JsonWebFile<Unnamed>());
    }

    private static JsonWebFile<Postcard> Load(string source, out Func<int> timesLoaded)
    {
        int count = 0;
        JsonWebFile<Postcard> file = new("nv_mail_settings") { Source = source };
        // Attached before Load, because loading can finish within that call. The returned function
        // reads the captured counter, so it also sees events that come later.
        file.OnFileLoaded += () => count++;
        file.Load();
        timesLoaded = () => count;
        return file;
    }

    private void Write(string path, string text) => WholeFile.Write(Path.Combine(_packaged, $"{path}.json"), text);

    [JsonWebFileData("postcard"), HasWebFiles]
    private sealed class Postcard : BaseAdditionalConfigSettings<Postcard>
    {
        [Required] public string Text = "";
        public TimeSpan Wait { get; set; }
        public JsonWebFile<Reply> Next = new();

        protected override bool IsConfigValidInternal(Postcard config, List<string> errors) => config.Text != "Nobody";
    }

    [JsonWebFileData("postcard")]
    private sealed class Reply : BaseAdditionalConfigSettings<Reply>
    {
        public string Text = "";
    }

    private sealed class Unnamed : BaseAdditionalConfigSettings<Unnamed>;
}
