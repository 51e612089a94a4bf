/*
 * Fetches the time over UDP and blocks the calling thread meanwhile. Init stores the server and
 * has to come before SyncTime, which reports the server's time or a failure through its callbacks
 * and notes the device's clock in LastSyncTime on success. GetNetworkTime sends the request and
 * receives the answer in the same buffer, from which ReadTime takes the time.
 */
using System.Net;
using System.Net.Sockets;
using Kiln;

namespace Norvale.Services.Time;

/// <summary>Asks a time server by SNTP. The caller waits for the answer, up to some seconds.</summary>
public sealed class SocketTimeProvider : ITimeProvider
{
    private const int Port = 123;
    private const int ReceiveTimeout = 3000;
    private const int MessageLength = 48;
    private const byte ClientRequest = 0x1B; // version 3, a client's question
    private const int TransmitTimestamp = 40;

    private string _serverUrl = "";

    public DateTime LastSyncTime { get; private set; }

    public void Init(string serverUrl, bool requestOnStart)
    {
        _serverUrl = serverUrl;
        if (requestOnStart)
        {
            SyncTime();
        }
    }

    public void SyncTime(Action<DateTime>? onSyncComplete = null, Action? onSyncError = null)
    {
        DateTime time;
        try
        {
            // A name that does not resolve and an answer that does not come within 3000 ms both
            // throw a SocketException, which ends in onSyncError and leaves LastSyncTime
            // unchanged. Exceptions of kinds not named in the filter reach the caller.
            time = GetNetworkTime(_serverUrl);
        }
        catch (Exception failure) when (failure is SocketException or ArgumentException)
        {
            onSyncError?.Invoke();
            return;
        }
        LastSyncTime = Host.Current.Clock.UtcNow;
        onSyncComplete?.Invoke(time);
    }

    public static DateTime GetNetworkTime(string serverUrl)
    {
        byte[] message = new byte[MessageLength];
        message[0] = ClientRequest;
        IPAddress address = Dns.GetHostEntry(serverUrl).AddressList[0];
        using Socket socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveTimeout = ReceiveTimeout };
        socket.Connect(new IPEndPoint(address, Port));
        socket.Send(message);
        socket.Receive(message);
        return ReadTime(message);
    }

    /// <summary>When the server sent its answer, in UTC.</summary>
    public static DateTime ReadTime(byte[] answer)
    {
        // The timestamp holds 32 bits of whole seconds since 1900 and then 32 bits of a fraction,
        // both with the highest byte first. BitConverter reads in the machine's order, so on a
        // little-endian machine the bytes have to be turned round.
        ulong seconds = SwapEndianness(BitConverter.ToUInt32(answer, TransmitTimestamp));
        ulong fraction = SwapEndianness(BitConverter.ToUInt32(answer, TransmitTimestamp + sizeof(uint)));
        // The fraction counts in units of 1/2^32 second: 0x80000000 * 1000 >> 32 gives 500 ms. The
        // products need the 64 bits of ulong.
        ulong milliseconds = seconds * 1000 + (fraction * 1000 >> 32);
        return new DateTime(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddMilliseconds(milliseconds);
    }

    public static uint SwapEndianness(ulong value) => System.Buffers.Binary.BinaryPrimitives.ReverseEndianness((uint)value);
}
