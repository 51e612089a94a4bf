/*
 * Runs the host's web client against a real TCP listener on the loopback address, and in one test
 * against an answer made in code. Serve plays the server for one connection: it reads the request,
 * writes the given pieces as raw HTTP and closes. Meanwhile Finish steps the host's frames until
 * the request is done. A test therefore starts Serve before it asks, and calls it anew for each
 * request that reaches the listener.
 */
using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Text;

namespace Kiln.Tests;

public sealed class WebTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    /// <summary>
    /// Port 0 lets the system pick a free port, so Address has to read the real one from the
    /// listener.
    /// </summary>
    private readonly TcpListener _server = new(IPAddress.Loopback, 0);

    public WebTests() => _server.Start();

    public void Dispose()
    {
        _server.Dispose();
        _host.Dispose();
    }

    private string Address => $"http://{_server.LocalEndpoint}/file";

    /// <summary>
    /// The limit in the test is 100 bytes, so a declared length of 101 is TooLong. A declared 50
    /// with three bytes sent is DataError, as is a body that claims to be gzip and is not. Both
    /// keep the status 200, while an answer that is not HTTP, or a redirect to a file, leaves
    /// status 0.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 2\r\nDate: Fri, 01 May 2026 12:00:00 GMT\r\n\r\nhi", WebResult.Success, 200, "hi")]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 2\r\n\r\nno", WebResult.HttpError, 404, "no")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 101\r\n\r\nlong", WebResult.TooLong, 200, "")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\ncut", WebResult.DataError, 200, "")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: 2\r\n\r\nhi", WebResult.DataError, 200, "")]
    [InlineData("nonsense", WebResult.ConnectionError, 0, "")]
    [InlineData("HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n", WebResult.ConnectionError, 0, "")]
    public void ARequestSaysWhatBecameOfIt(string answer, WebResult result, int status, string text)
    {
        Task<string> asked = Serve(answer);
        WebReply reply = Finish(_host.Web.Get(Address, mostBytes: 100));
        Assert.Equal((result, status, text), (reply.Result, reply.Status, reply.Text));
        Assert.Equal(result == WebResult.Success, reply.Error.Length == 0);
        // The one successful case is also the one with a Date header, so a single comparison
        // covers both.
        Assert.Equal(result == WebResult.Success, reply.Date == new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));
        Assert.StartsWith("GET /file ", asked.Result);
    }

    [Theory]
    [InlineData("")]
    [InlineData("file:///etc/passwd")]
    [InlineData("ab:c")]
    [InlineData("http://")]
    [InlineData("http://localhost:1/nobody")]
    public void WhatCannotBeAskedIsAConnectionErrorInALaterFrame(string address)
    {
        Task<WebReply> request = _host.Web.Get(address);
        // Even an address that is refused at once must not finish inside the call. Listen then
        // checks that the code after the await runs on the host's thread.
        Assert.False(request.IsCompleted);
        Assert.True(Finish(Listen()));

        async Task<bool> Listen() => (await request).Result == WebResult.ConnectionError && _host.IsOnItsThread;
    }

    [Fact]
    public void ASilentServerIsNotWaitedForLong()
    {
        Serve("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n").Forget();
        Assert.True(Finish(_host.Web.Get(Address, TimeSpan.FromDays(1000))).IsSuccess); // no timer runs that long
        // The empty piece makes Serve wait for more from the client instead of answering, so the
        // timeout of 0.1 seconds ends the request.
        Serve("").Forget();
        WebReply reply = Finish(_host.Web.Post(Address, new StringContent("[]"), TimeSpan.FromSeconds(0.1)));
        Assert.Equal((WebResult.ConnectionError, 0), (reply.Result, reply.Status));

        using CancellationTokenSource cancel = new();
        Task<WebReply> given = _host.Web.Get(Address, cancel: cancel.Token);
        cancel.Cancel();
        // Finish would not do here, since reading Result of a cancelled task throws.
        _host.StepUntil(given);
        Assert.True(given.IsCanceled);
    }

    [Fact]
    public void ASlowAnswerMayTakeLongAsLongAsItKeepsComing()
    {
        // The five pieces leave about 0.6 seconds apart, roughly 2.4 seconds in all. That is more
        // than the timeout of 2 seconds, so the timeout has to measure the silence between pieces
        // and not the whole request.
        Serve("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n", "s", "l", "o", "w").Forget();
        Assert.Equal("slow", Finish(_host.Web.Get(Address, TimeSpan.FromSeconds(2))).Text);

        // Here the server falls silent after "s". The pause of 0.6 seconds before it is still
        // within the limit of 0.8, the silence after it is not.
        Serve("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n", "s", "").Forget();
        Assert.Equal(WebResult.ConnectionError, Finish(_host.Web.Get(Address, TimeSpan.FromSeconds(0.8))).Result);
    }

    [Fact]
    public void ADownloadIsThereWholeOrNotAtAll()
    {
        string path = Path.Combine(_host.PersistentFolder, "Temp", "levels.zip");
        Serve("HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\ncut").Forget();
        Assert.Equal(WebResult.DataError, Finish(_host.Web.Download(Address, path)).Result);
        // The folder must exist by now, or GetFiles would throw, but neither a partial nor a
        // temporary file may be left in it.
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(path)!));

        Serve("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nwhole").Forget();
        Assert.True(Finish(_host.Web.Download(Address, path)).IsSuccess);
        Assert.Equal("whole", File.ReadAllText(path));

        // The body of an error goes into the reply's Text, and the file from the earlier download
        // stays as it was.
        Serve("HTTP/1.1 500 Oh\r\nContent-Length: 5\r\n\r\nsorry").Forget();
        Assert.Equal("sorry", Finish(_host.Web.Download(Address, path)).Text);
        Assert.Equal("whole", File.ReadAllText(path));
    }

    [Fact]
    public void ATestMayAnswerItself()
    {
        // The answer begins with a byte order mark, which the expected text lacks: it must be gone
        // from Text.
        _host.Web.Answer = static request => new HttpResponseMessage(HttpStatusCode.Created)
        {
            Content = new StringContent($"\uFEFF{request.Method} {request.RequestUri} {request.Content!.ReadAsStringAsync().Result}"),
        };
        WebReply reply = Finish(_host.Web.Post("https://collector.test/events/", new StringContent("[]")));
        Assert.Equal((201, "POST https://collector.test/events/ []"), (reply.Status, reply.Text));
        _host.Web.Answer = static _ => throw new HttpRequestException("offline");
        Assert.Equal((WebResult.ConnectionError, "offline"), Finish(_host.Web.Get("https://collector.test/")) is { } failed ? (failed.Result, failed.Error) : default);
        // The message of the inner exception is added to the outer one, since it tells the real
        // cause.
        _host.Web.Answer = static _ => throw new HttpRequestException("Look inside.", new AuthenticationException("The certificate is too old."));
        Assert.Equal("Look inside. The certificate is too old.", Finish(_host.Web.Get("https://collector.test/")).Error);
    }

    private T Finish<T>(Task<T> task)
    {
        _host.StepUntil(task);
        return task.Result;
    }

    /// <summary>Answers one request, and gives what it was. Pieces follow one another slowly; an empty one keeps the line open.</summary>
    private async Task<string> Serve(params string[] pieces)
    {
        using PeriodicTimer pause = new(TimeSpan.FromSeconds(0.6));
        using TcpClient client = await _server.AcceptTcpClientAsync().ConfigureAwait(false);
        byte[] request = new byte[4096];
        // ConfigureAwait(false) keeps the server independent of the test's thread, which may be
        // blocked on the result of this very task.
        int length = await client.GetStream().ReadAsync(request).ConfigureAwait(false);
        foreach (string piece in pieces)
        {
            if (piece.Length == 0)
            {
                await client.GetStream().ReadAsync(request).ConfigureAwait(false);
            }
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(piece)).ConfigureAwait(false);
            if (pieces.Length > 1)
            {
                await pause.WaitForNextTickAsync().ConfigureAwait(false);
            }
        }
        return Encoding.ASCII.GetString(request, 0, length);
    }
}
