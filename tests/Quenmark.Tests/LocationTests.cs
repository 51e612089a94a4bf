/*
 * Checks how the player's country and region are loaded from a server and what remains when that
 * fails. The test class is itself the storage handed to the provider, so a result outlives the
 * provider that loaded it. Look plays one whole start: it sets the server's answer, makes a new
 * provider, waits for the load and returns the place.
 */
using System.Net;
using System.Net.Sockets;
using Kiln;
using Quenmark.Location;
using Quenmark.Serialization;

namespace Quenmark.Tests;

public sealed class LocationTests : IDisposable, IStorageUserGeoLocation
{
    private readonly HeadlessHost _host = new();
    private StateUserLocation _stored = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AnAnswerIsKeptUntilThereIsABetterOne()
    {
        // Null makes the request fail. With nothing stored yet, the configured place is the
        // result.
        Assert.Equal(("XX", ""), Look(null)); // the configured place
        Assert.Equal(("DE", "BY"), Look("""{"country":"DE","region":"BY","city":"?"}"""));
        Assert.Equal(("DE", "BY"), Look(null));
        Assert.Equal(("DE", "BY"), Look("<html>"));
        // An answer with neither country nor region counts as none, so the stored place stays.
        Assert.Equal(("DE", "BY"), Look("""{"country":"","region":null}"""));
        // One filled field is enough, and the answer then replaces the place as a whole: the
        // country becomes null and does not stay DE.
        Assert.Equal((null, "TX"), Look("""{"region":"TX"}"""));
    }

    [Fact]
    public void ASlowServerIsNotWaitedFor()
    {
        using TcpListener server = new(IPAddress.Loopback, 0);
        // The system picks a free port. The server listens but never answers, so the load can end
        // only by giving up.
        server.Start();
        ProviderUserGeoLocation provider = Make($"http://{server.LocalEndpoint}/where");
        _host.StepUntil(provider.LoadUserLocationRemote());
        Assert.Equal("XX", provider.UserGeoLocation.CountryCode);
    }

    /// <summary>
    /// Halves go to the even second: 2.5 becomes 2 and 3.5 becomes 4, while 0.4 becomes 0.
    /// </summary>
    [Theory]
    [InlineData(2500, 2)]
    [InlineData(3500, 4)]
    [InlineData(400, 0)]
    public void TheRequestHasWholeSeconds(int milliseconds, int seconds) =>
        Assert.Equal(seconds, ServiceLoadWebRequest.GetTimeout(new ConfigUserGeoRequest("", milliseconds)).TotalSeconds);

    StateUserLocation IStorageUserGeoLocation.GetState() => _stored;

    void IStorageUserGeoLocation.SetState(StateUserLocation state) => _stored = state;

    private (string? Country, string? Region) Look(string? answer)
    {
        _host.Web.Answer = _ => answer is null
            ? throw new HttpRequestException("down")
            : new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(answer) };
        // A new provider has no memory of earlier calls, so an older place can reach it only
        // through the storage.
        ProviderUserGeoLocation provider = Make("http://server/where");
        _host.StepUntil(provider.LoadUserLocationRemote(), atMostSeconds: 0); // a busy machine is no slow server
        return (provider.UserGeoLocation.CountryCode, provider.UserGeoLocation.Region);
    }

    private ProviderUserGeoLocation Make(string address) => new(
        new ConfigUserGeoLocation(new ModelUserGeoLocation("XX", ""), new ConfigUserGeoRequest(address, 2500)),
        new ServiceLoadLocation(new ParserUserGeoLocation(new SerializerJsonLib()), new ServiceLoadWebRequest(false)),
        this);
}
