using System.Net;
using System.Security.Authentication;

namespace Kiln;

/// <summary>
/// Asks servers over http and https, always with a limit of time and size. The work is done on other threads; who awaits a
/// reply goes on inside a later frame.
/// </summary>
public sealed class WebClient : IDisposable
{
    public static readonly TimeSpan DefaultTimeout = TimeSpan.FromSeconds(30);

    /// <summary>More than any text of the game. Whoever expects more says how much.</summary>
    public const long DefaultMostBytes = 1 << 20;

    /// <summary>Enough for a large picture on a slow line.</summary>
    private static readonly TimeSpan MostTime = TimeSpan.FromMinutes(5);

    private readonly CancellationTokenSource _end = new();

    /// <summary>For tests: answers in place of the network, or throws what the network would.</summary>
    public Func<HttpRequestMessage, HttpResponseMessage>? Answer { get; set; }

    public static bool IsWebAddress(string? address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && IsWebAddress(uri);

    /// <param name="timeout">The longest silence, before the answer and within it. None, or zero, is <see cref="DefaultTimeout"/>.</param>
    public Task<WebReply> Get(string address, TimeSpan? timeout = null, long mostBytes = DefaultMostBytes, CancellationToken cancel = default) =>
        Run(Make(HttpMethod.Get, address), null, timeout, mostBytes, cancel);

    public Task<WebReply> Head(string address, TimeSpan? timeout = null, CancellationToken cancel = default) =>
        Run(Make(HttpMethod.Head, address), null, timeout, DefaultMostBytes, cancel);

    public Task<WebReply> Post(string address, HttpContent content, TimeSpan? timeout = null, CancellationToken cancel = default) =>
        Run(Make(HttpMethod.Post, address, content), null, timeout, DefaultMostBytes, cancel);

    /// <summary>Brings a large file, which is there whole after a success and untouched otherwise.</summary>
    public Task<WebReply> Download(
        string address, string path, TimeSpan? timeout = null, long mostBytes = DefaultMostBytes, CancellationToken cancel = default) =>
        Run(Make(HttpMethod.Get, address), path, timeout, mostBytes, cancel);

    /// <summary>For requests with headers of their own.</summary>
    public Task<WebReply> Send(
        HttpRequestMessage request, TimeSpan? timeout = null, long mostBytes = DefaultMostBytes, CancellationToken cancel = default) =>
        Run(request, null, timeout, mostBytes, cancel);

    public void Dispose() => _end.Cancel();

    private static bool IsWebAddress(Uri? uri) =>
        uri is { IsAbsoluteUri: true } && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    /// <summary>An address that is none makes a request without one, which is then refused.</summary>
    private static HttpRequestMessage Make(HttpMethod method, string address, HttpContent? content = null) =>
        new(method, Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) ? uri : null) { Content = content };

    /// <summary>
    /// On another thread: looking up a server's name, or the first use of all this, would hold up the frame. And never
    /// answered inside the call, however soon the answer is there.
    /// </summary>
    private async Task<WebReply> Run(HttpRequestMessage request, string? path, TimeSpan? timeout, long mostBytes, CancellationToken cancel)
    {
        TimeSpan limit = timeout is not { Ticks: > 0 } given ? DefaultTimeout : given < MostTime ? given : MostTime;
        Func<Task<WebReply>> ask = () => Ask(request, path, limit, mostBytes, cancel);
        Task<WebReply> asked = Answer is null ? Task.Run(ask, CancellationToken.None) : Host.Current.Background.Run(ask);
        await Wait.Frame(CancellationToken.None);
        return await asked;
    }

    private async Task<WebReply> Ask(HttpRequestMessage request, string? path, TimeSpan timeout, long mostBytes, CancellationToken cancel)
    {
        using HttpRequestMessage asked = request;
        if (!IsWebAddress(request.RequestUri))
        {
            return new WebReply(WebResult.ConnectionError, 0, [], Error: "Only http and https addresses are asked.");
        }
        using CancellationTokenSource whole = CancellationTokenSource.CreateLinkedTokenSource(cancel, _end.Token);
        using CancellationTokenSource silence = CancellationTokenSource.CreateLinkedTokenSource(whole.Token);
        whole.CancelAfter(MostTime);
        silence.CancelAfter(timeout);
        int status = 0;
        try
        {
            using HttpResponseMessage response =
                Answer?.Invoke(request) ?? await Network.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token);
            status = (int)response.StatusCode;
            byte[] body = await Read(response, path, mostBytes, () => silence.CancelAfter(timeout), silence.Token);
            return response.IsSuccessStatusCode
                ? new WebReply(WebResult.Success, status, body, response.Headers.Date)
                : new WebReply(WebResult.HttpError, status, body, response.Headers.Date, $"{status} {response.ReasonPhrase}");
        }
        catch (OperationCanceledException)
        {
            cancel.ThrowIfCancellationRequested();
            return new WebReply(WebResult.ConnectionError, status, [], Error: $"Nothing came for {timeout.TotalSeconds:0.#} seconds, or not all within {MostTime.TotalMinutes} minutes.");
        }
        catch (TooLongException failure)
        {
            return new WebReply(WebResult.TooLong, status, [], Error: failure.Message);
        }
        catch (Exception failure)
        {
            string error = failure.InnerException is AuthenticationException refusal ? $"{failure.Message} {refusal.Message}" : failure.Message;
            return new WebReply(status == 0 ? WebResult.ConnectionError : WebResult.DataError, status, [], Error: error);
        }
    }

    private static async Task<byte[]> Read(
        HttpResponseMessage response, string? path, long mostBytes, Action onPiece, CancellationToken cancel)
    {
        if (response.Content.Headers.ContentLength > mostBytes)
        {
            throw new TooLongException(mostBytes);
        }
        await using Stream body = await response.Content.ReadAsStreamAsync(cancel);
        if (path is not null && response.IsSuccessStatusCode)
        {
            await WholeFile.Write(path, file => Copy(body, file, mostBytes, onPiece, cancel));
            return [];
        }
        using MemoryStream memory = new();
        await Copy(body, memory, mostBytes, onPiece, cancel);
        return memory.ToArray();
    }

    private static async Task Copy(Stream from, Stream to, long mostBytes, Action onPiece, CancellationToken cancel)
    {
        byte[] buffer = new byte[81920];
        long left = mostBytes;
        for (int count; (count = await from.ReadAsync(buffer, cancel)) > 0;)
        {
            onPiece();
            left -= count;
            if (left < 0)
            {
                throw new TooLongException(mostBytes);
            }
            await to.WriteAsync(buffer.AsMemory(0, count), cancel);
        }
    }

    private sealed class TooLongException(long mostBytes) : Exception($"The answer is longer than {mostBytes >> 10} KB.");

    /// <summary>Of its own, because most players never ask a server: then nothing of this is loaded.</summary>
    private static class Network
    {
        public static readonly HttpClient Client =
            new(new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All, UseCookies = false }) { Timeout = Timeout.InfiniteTimeSpan };
    }
}
