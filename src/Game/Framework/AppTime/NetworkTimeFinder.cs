using System.Buffers.Binary;
using System.Net;

namespace Orvat.Framework.AppTime.Impl;

/// <summary>Asks time servers one after the other until one answers.</summary>
public sealed class NetworkTimeFinder(IAppTimeConfig config)
{
    private const int SERVER_REPLY_TIME_DATA_INDEX = 40;
    private const int SOCKET_RECEIVE_TIMEOUT = 3000;
    private const int PacketLength = 48;

    /// <summary>Version 3, asked by a client.</summary>
    private const byte Question = 0x1B;

    private const int ModeMask = 0b111;
    private const int ServerMode = 4;
    private const int LowestStratum = 15;

    private static readonly DateTime _undefinedDatetime = DateTime.MinValue;
    private static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Where time servers listen.</summary>
    public int Port { get; init; } = 123;

    /// <summary>The lowest date of all when no server answers.</summary>
    public async Task<DateTime> GetNetworkTimeAsync()
    {
        foreach (var host in config.NtpHosts)
            if (await GetNetworkTimeAsync(host) is var time && time != _undefinedDatetime)
                return time;
        return _undefinedDatetime;
    }

    public async Task<DateTime> GetNetworkTimeAsync(string host)
    {
        try
        {
            var addresses = await DnsHostEntryResolver.Resolve(host, config.DnsHostEntryResolveTimeoutMs);
            if (addresses.Length == 0)
            {
                Log.Error("IP addresses not found!");
                return _undefinedDatetime;
            }
            var question = new byte[PacketLength];
            question[0] = Question;
            var reply = await Datagrams.Ask(new IPEndPoint(addresses[0], Port), question, TimeSpan.FromMilliseconds(SOCKET_RECEIVE_TIMEOUT));
            return ReadTime(reply);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return _undefinedDatetime;
        }
    }

    /// <summary>The moment at which the server sent its reply: seconds since 1900, then parts of a second in 32 bits.</summary>
    private static DateTime ReadTime(ReadOnlySpan<byte> reply)
    {
        // A server that does not know the time itself says so by its stratum, the distance from the next clock.
        if (reply.Length < PacketLength || (reply[0] & ModeMask) != ServerMode || reply[1] is 0 or > LowestStratum)
            throw new InvalidDataException("The time server's reply holds no time");
        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(reply[SERVER_REPLY_TIME_DATA_INDEX..]);
        ulong fraction = BinaryPrimitives.ReadUInt32BigEndian(reply[(SERVER_REPLY_TIME_DATA_INDEX + sizeof(uint))..]);
        if (seconds == 0)
            throw new InvalidDataException("The time server sent an empty time");
        return Epoch.AddMilliseconds(seconds * 1000 + (fraction * 1000 >> 32));
    }
}
