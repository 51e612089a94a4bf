namespace Kiln;

/// <summary>Asks servers over http and https, always with a time limit. Who awaits a reply goes on inside a frame.</summary>
public sealed class WebClient : IDisposable
{
    public static readonly TimeSpan DefaultTimeout = TimeSpan.FromSeconds(30);
    public const int DefaultMostBytes = 64 << 20;

    private readonly HttpClient _client = new() { Timeout = Timeout.InfiniteTimeSpan };

    public static bool IsWebAddress(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    public Task<WebReply> Get(string address, TimeSpan? timeout = null, int mostBytes = DefaultMostBytes, CancellationToken cancel = default) =>
        Send(HttpMethod.Get, address, null, timeout, mostBytes, cancel);

    public Task<WebReply> Head(string address, TimeSpan? timeout = null, CancellationToken cancel = default) =>
        Send(HttpMethod.Head, address, null, timeout, DefaultMostBytes, cancel);

    public Task<WebReply> Post(string address, HttpContent content, TimeSpan? timeout = null, CancellationToken cancel = default) =>
        Send(HttpMethod.Post, address, content, timeout, DefaultMostBytes, cancel);

    public void Dispose() => _client.Dispose();

    private async Task<WebReply> Send(
        HttpMethod method, string address, HttpContent? content, TimeSpan? timeout, int mostBytes, CancellationToken cancel)
    {
        if (!IsWebAddress(address))
        {
            return new WebReply(WebResult.ConnectionError, 0, [], Error: "Only http and https addresses are asked.");
        }
        using CancellationTokenSource limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        limit.CancelAfter(timeout ?? DefaultTimeout);
        try
        {
            using HttpRequestMessage request = new(method, address) { Content = content };
            using HttpResponseMessage response = await _client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            await response.Content.LoadIntoBufferAsync(mostBytes, limit.Token);
            byte[] body = await response.Content.ReadAsByteArrayAsync(limit.Token);
            WebResult result = response.IsSuccessStatusCode ? WebResult.Success : WebResult.HttpError;
            return new WebReply(result, (int)response.StatusCode, body, response.Headers.Date, response.ReasonPhrase ?? "");
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException or IOException)
        {
            cancel.ThrowIfCancellationRequested();
            return new WebReply(WebResult.ConnectionError, 0, [], Error: failure.Message);
        }
    }
}
