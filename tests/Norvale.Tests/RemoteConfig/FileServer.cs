/*
 * Answers plain HTTP requests on a loopback port that the system picks, so that tests can download
 * without a network. The constructor starts listening and leaves an accept loop running, which
 * handles one client after another with one read for each. The path asked for goes into Requests
 * and is then looked up in Files, which the tests fill by name.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Norvale.Tests;

/// <summary>Serves texts from this computer. A null text is never answered.</summary>
internal sealed class FileServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Kept open until Dispose, so that a client whose text is null goes on waiting instead of
    /// seeing its connection close.
    /// </summary>
    private readonly List<TcpClient> _clients = [];

    public FileServer()
    {
        _listener.Start();
        _ = Serve();
    }

    public Dictionary<string, string?> Files { get; } = [];

    /// <summary>The paths that were asked for.</summary>
    public List<string> Requests { get; } = [];

    public string AddressOf(string file) => $"http://{_listener.LocalEndpoint}/{file}";

    public void Dispose()
    {
        _listener.Dispose();
        _clients.ForEach(static client => client.Dispose());
    }

    private async Task Serve()
    {
        while (true)
        {
            TcpClient client = await _listener.AcceptTcpClientAsync().ConfigureAwait(false);
            _clients.Add(client);
            byte[] request = new byte[4096];
            int length = await client.GetStream().ReadAsync(request).ConfigureAwait(false);
            string path = Encoding.ASCII.GetString(request, 0, length).Split(' ')[1].TrimStart('/');
            Requests.Add(path);
            // The query is cut off for the lookup alone: "economy.json?version=5" finds
            // "economy.json", while Requests keeps the whole path.
            if (Answer(path.Split('?')[0]) is { } answer)
            {
                await client.GetStream().WriteAsync(answer).ConfigureAwait(false);
            }
        }
    }

    private byte[]? Answer(string file)
    {
        if (!Files.TryGetValue(file, out string? text))
        {
            return "HTTP/1.1 404 Not Found\r\nConnection: close\r\nContent-Length: 0\r\n\r\n"u8.ToArray();
        }
        return text is null ? null : Encoding.UTF8.GetBytes(
            $"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(text)}\r\n\r\n{text}");
    }
}
