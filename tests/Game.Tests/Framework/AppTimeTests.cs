using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Orvat.Framework.AppTime.Impl;

namespace Game.Tests.Framework;

public sealed class AppTimeTests : HostTest
{
    private readonly Config _config = new();
    private readonly Save _save = new();

    [Fact]
    public void TurningTheDevicesClockMovesNothing()
    {
        var clock = Begin();
        var start = clock.GetDateTime();
        Assert.Equal(Device.UtcNow, start);

        Host.Clock.Advance(TimeSpan.FromMinutes(5));
        Assert.Equal(Device.UtcNow, clock.GetDateTime());

        Host.Clock.Now += TimeSpan.FromHours(2);
        Assert.Equal(start.AddMinutes(5), clock.GetDateTime());
    }

    [Theory]
    // The player turned the clock while the game was closed.
    [InlineData(2 * 60, 30, "a", 30)]
    // The machine was started anew: nobody knows how much time passed.
    [InlineData(24 * 60, 30, "b", 24 * 60)]
    // The machine doesn't say which start that was.
    [InlineData(2 * 60, 30, "", 2 * 60)]
    // The clock agrees with the running time, but for the tolerance.
    [InlineData(30, 30, "a", 30)]
    public void WithoutAServerTheSavedMomentCounts(int clockMinutes, int uptimeMinutes, string machineStart, int expectedMinutes)
    {
        Device.StartId = machineStart.Length == 0 ? "" : "a";
        Begin();
        var saved = _save.LastKnownDateTime;
        Host.Clock.Now += TimeSpan.FromMinutes(clockMinutes);
        Host.Clock.Uptime += TimeSpan.FromMinutes(uptimeMinutes);
        Device.StartId = machineStart;

        Assert.Equal(saved.AddMinutes(expectedMinutes), Begin().GetDateTime());
    }

    [Fact]
    public void TheFirstServerThatKnowsTheTimeIsBelieved()
    {
        Host.ThrowsLoggedExceptions = false;
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        _config.NtpHosts = ["127.0.0.1", "127.0.0.1", "127.0.0.1"];
        var finder = new NetworkTimeFinder(_config) { Port = ((IPEndPoint)server.Client.LocalEndPoint!).Port };
        var half = new byte[48];
        half[0] = 0x1C;
        half[1] = 2;
        BinaryPrimitives.WriteUInt32BigEndian(half.AsSpan(40), 3_913_056_000);
        BinaryPrimitives.WriteUInt32BigEndian(half.AsSpan(44), 1u << 31);
        var asked = new List<byte[]>();

        var time = finder.GetNetworkTimeAsync();
        foreach (var reply in (byte[][])[half[..20], new byte[48], half])
        {
            var question = Host.RunInRealTime(server.ReceiveAsync());
            asked.Add(question.Buffer);
            server.Send(reply, question.RemoteEndPoint);
        }

        Assert.Equal(new DateTime(2024, 1, 1, 0, 0, 0, 500, DateTimeKind.Utc), Host.RunInRealTime(time));
        Assert.All(asked, question => Assert.Equal([0x1B, .. new byte[47]], question));
    }

    private AppTimeModule Begin()
    {
        var clock = new AppTimeModule(_save, _config);
        Assert.Equal(DateTime.MinValue, clock.GetDateTime());
        clock.Initialize();
        return clock;
    }

    private sealed class Config : IAppTimeConfig
    {
        public int TimeErrorToleranceMs => 1000;
        public int DnsHostEntryResolveTimeoutMs => 1000;
        public string[] NtpHosts { get; set; } = [];
        public bool IsAppTimeModuleEnabled => true;
    }

    private sealed class Save : IAppTimeSavesPart
    {
        private DateTime? _time;

        public DateTime LastKnownDateTime
        {
            get => _time ?? Device.UtcNow;
            set => _time = value;
        }

        public long LastKnownUptime { get; set; }

        public string MachineStart { get; set; } = "";
    }
}
