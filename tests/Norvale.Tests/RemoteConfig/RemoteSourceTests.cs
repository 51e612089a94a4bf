/*
 * Checks that LocalRemoteConfigService gives the same status and values whether its source is a
 * file path or an HTTP address. Each text is put in both places, fetched, activated and compared.
 */
using Kiln;
using Platform.RemoteConfig;

namespace Norvale.Tests;

/// <summary>What the operator's file or server may say.</summary>
public sealed class RemoteSourceTests
{
    /// <summary>
    /// An object comes back as its JSON text, and of two equal keys the last counts. A text that is
    /// cut off or too long gives a failure and empty values.
    /// </summary>
    [Theory]
    [InlineData("""{"a":"1","b":{"c":2}}""", FetchStatus.Success, "1", """{"c":2}""")]
    [InlineData("""{"a":"1","b":"1","a":"2"}""", FetchStatus.Success, "2", "1")]
    [InlineData("""{"a":"1",""", FetchStatus.Failure, "", "")]
    [InlineData("too long", FetchStatus.Failure, "", "")]
    public void AFileAndAnAddressCountAlike(string text, FetchStatus status, string a, string b)
    {
        // Valid JSON with 2 << 20, or 2,097,152, digits, so only its length can fail.
        text = text == "too long" ? $$"""{"a":"{{new string('1', 2 << 20)}}"}""" : text;
        using HeadlessHost host = new();
        using FileServer server = new() { Files = { ["values.json"] = text } };
        string file = Path.Combine(host.PersistentFolder, "values.json");
        File.WriteAllText(file, text);
        foreach (string source in (string[])[file, server.AddressOf("values.json")])
        {
            LocalRemoteConfigService service = new(source);
            host.StepUntil(service.Fetch(TimeSpan.Zero));
            host.StepUntil(service.Activate());
            Assert.Equal((status, a, b), (service.LastFetchStatus, service.GetValue("a"), service.GetValue("b")));
            Assert.Equal(status == FetchStatus.Failure, host.Log.History.Any(static line => line.Text.StartsWith("No remote configuration")));
        }
    }
}
