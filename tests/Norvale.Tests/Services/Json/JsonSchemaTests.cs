/*
 * Tests the JSON schema that is generated from C# types, with the small Trip type standing for
 * real settings. One test runs texts through the schema and looks at the problems found, the other
 * reads components with the serializer and writes them back. The host and its Localization are set
 * up for each test and disposed after it.
 */
using System.ComponentModel.DataAnnotations;
using Extensions.Localization;
using Kiln;
using Newtonsoft.Json;
using Norvale.RemoteConfig;
using Norvale.Services.Json;
using Norvale.Services.Localization;

namespace Norvale.Tests;

public sealed class JsonSchemaTests : IDisposable
{
    /// <summary>
    /// The generated schema is written to JSON and parsed again, so the tests also cover that way
    /// through text. It is built once and shared by the rows.
    /// </summary>
    private static readonly JsonSchema TripSchema = JsonSchema.Parse(
        JsonTools.GetJsonSchemaGenerator().Generate(typeof(Trip)).ToJson(), JsonTools.GetJsonSpecReaderSettings());

    private readonly HeadlessHost _host = new();

    public JsonSchemaTests() =>
        _host.Scenes.Kept.Add(new Localization { Settings = GameLanguages.Settings, ActualLanguageProvider = new ActualLanguageProvider() });

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("{'Days':3}")]
    [InlineData("{'Days':3, 'Later':[1]}")]
    [InlineData("{'Days':3, 'Stops':{'Rome':{'Wait':'2h', 'Next':{'Wait':'1h'}}}}")]
    [InlineData("{'Days':3, 'Title':{'Key':'Chapters.Japan.CountryName'}}")]
    [InlineData("{'Days':3, 'Title':{'Key':'Unknown', 'Locales':[{'Language':'en', 'Value':'Trip'}]}}")]
    [InlineData("{}", "The required field 'Days' is missing. Path , line 1, position 1")]
    [InlineData("{'Days':0}", "0 is less than 1. Path Days, line 1, position 9")]
    [InlineData("{'Days':'3'}", "Expected Integer, but got String.")]
    [InlineData("{'Days':3, 'Stops':null}", "Expected Object, but got Null.")]
    [InlineData("{'Days':3, 'Stops':{}}", "There are 0 entries")]
    [InlineData("{'Days':3, 'Stops':{'Rome':{'Wait':'soon'}}}", "Time unit at end of value")]
    [InlineData("{'Days':3, 'Stops':{'Rome':{'Next':{'Wait':5}}}}", "Path Stops.Rome.Next.Wait")]
    [InlineData("{'Days':3, 'Kind':'Walk'}", "'Walk' is none of Sea, Air.")]
    [InlineData("{'Days':3, 'Title':{}}", "No Key and Locales")]
    [InlineData("{'Days':3, 'Title':{'Key':'Unknown'}}", "Key [Unknown] don't exist and no locales")]
    [InlineData("{'Days':3, 'Extras':{'IncreasingRewardAmountBooster':{'IncreaseOn':0}}}", "- 0 is less than 1. Path IncreaseOn")]
    [InlineData("{'Days':3, 'Extras':{'Nobody':{}}}")] // the reader refuses it
    public void SaysWhatIsWrong(string json, string? problem = null)
    {
        // A null problem means that the text must pass. An unknown property such as Later passes
        // too.
        string[] problems = [.. TripSchema.FindProblems(json)];
        if (problem is null)
        {
            Assert.Empty(problems);
        }
        else
        {
            // One fault may bring several messages, so it is enough that one of them holds the
            // expected words.
            Assert.Contains(problems, found => found.Contains(problem, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void ReadsComponentsByTheirNames()
    {
        const string Json = "{'Extras':{'MultiplyingRewardAmountBooster':{'Multiplier':1.5}, 'IncreasingRewardAmountBooster':{'IncreaseOn':10}}}";
        Trip trip = Read(Json);
        // Values keep the order of the text, so the first is the multiplier: 7 times 1.5 is 10.5,
        // which comes out as the whole number 10. The other component would have added 10 to 7.
        Assert.Equal(10, trip.Extras.Values.First().Boost(7));
        Assert.Equal(10, trip.Extras.GetComponent<IncreasingRewardAmountBoosterComponent>()!.IncreaseOn);
        // The copy is written inside an anonymous object to leave out Trip's other members. Json
        // gets double quotes and loses its spaces to match the compact output, so names, order and
        // values must all survive the copy.
        Assert.Equal(Json.Replace('\'', '"').Replace(" ", ""), JsonConvert.SerializeObject(new { JsonTools.JsonDeepCopy(trip).Extras }));
        string message = Assert.Throws<JsonSerializationException>(static () => Read("{'Extras':{'Nobody':{}}}")).Message;
        Assert.Contains($"Component 'Nobody' not exist in project ({QuenMark.Utils.ApplicationHelper.Version})", message, StringComparison.Ordinal);
    }

    private static Trip Read(string json) => JsonConvert.DeserializeObject<Trip>(json, JsonTools.GetJsonSerializerSetting())!;

    private sealed class Trip
    {
        [Required, Range(1, 30)] public int Days { get; set; }
        public Kind Kind { get; set; }
        /// <summary>
        /// Without Required the map may be missing, but if it is there it needs an entry: {} is
        /// refused for its count and null for its type.
        /// </summary>
        [MinLength(1)] public Dictionary<string, Stop> Stops = [];
        public LocaleContainer? Title { get; set; }
        public SettingsComponentMapGeneric<IRewardAmountBoosterComponent> Extras = [];
    }

    private enum Kind
    {
        Sea,
        Air,
    }

    private sealed class Stop
    {
        public TimeSpan Wait { get; set; }
        /// <summary>
        /// A stop may hold another, so the schema refers to itself, and a fault deep inside must be
        /// reported with its full path, as in Stops.Rome.Next.Wait.
        /// </summary>
        public Stop? Next { get; set; }
    }
}
