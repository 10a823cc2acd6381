using System.Net;
using System.Net.Sockets;

namespace Engine;

/// <summary>Questions and answers of one UDP packet each.</summary>
public static class Datagrams
{
    private const int LongestPacket = 64 * 1024;

    /// <summary>The server's answer. Where none comes in time, a <see cref="TimeoutException"/> ends the wait.</summary>
    public static async Task<byte[]> Ask(IPEndPoint server, ReadOnlyMemory<byte> question, TimeSpan patience)
    {
        using var socket = new Socket(server.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
        // A connected socket takes packets from nobody else.
        await socket.ConnectAsync(server);
        // The socket's own time-out does not hold for asynchronous calls.
        using var limit = new CancellationTokenSource(patience);
        try
        {
            await socket.SendAsync(question, limit.Token);
            var answer = new byte[LongestPacket];
            var length = await socket.ReceiveAsync(answer, limit.Token);
            return answer[..length];
        }
        catch (OperationCanceledException)
        {
            throw new TimeoutException($"{server} did not answer within {patience.TotalSeconds} s");
        }
    }
}
