using NSubstitute;
using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;
using Orvat.Framework.Platforms;
using Orvat.HollinOfUsko.Analytics;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Game.Tests.Outside;

public sealed class TechAnalyticsTests : HostTest
{
    private readonly EventJournal _journal = new();

    [Theory]
    [InlineData(0, "", "tech_start, other")]
    [InlineData(1, "", "tech_start, tech_step, other")]
    [InlineData(5, "^tech_", "tech_start, tech_step, tech_detail")]
    public void TheConfigurationSaysHowMuchIsTold(int level, string mask, string told)
    {
        var service = MakeService(new RemoteConfig { TechLogLevel = level, TechLogMask = mask });

        service.LogEvent(new TechEvent { Name = "tech_start" });
        service.LogEvent(new TechEvent { Name = "tech_step", LogLevel = TechEventLoggingLevel.Standard });
        service.LogEvent(new TechEvent { Name = "tech_detail", LogLevel = TechEventLoggingLevel.Detail });
        service.LogEvent(new TechEvent { Name = "other" });

        Assert.Equal(told, string.Join(", ", _journal.Entries.Reverse().Select(entry => entry.Name)));
    }

    [Fact]
    public void TestersSeeWhatFirebaseWouldRefuse()
    {
        var service = MakeService(new RemoteConfig());
        service.SetCommonParameter("number", () => 7);

        service.LogEvent(new TechEvent { Name = "long", StringParameters = [new("text", new string('x', 150)), new("its-key", "y")] });

        var entry = Assert.Single(_journal.Entries);
        Assert.Equal($"Firebase: number=7, text={new string('x', 100)}, its-key=y\nFirebase refuses the key its-key", entry.Text);
    }

    [Fact]
    public void APercentOfTheBatteryCountsOnlyWhileTheGameIsPlayedOnIt()
    {
        Device.Battery = new Battery(0.8f, BatteryStatus.Discharging);
        using var monitor = new BatteryMonitor(MakeService(new RemoteConfig()), new RemoteConfig { BatteryMonitorTimeout = 1 });
        monitor.Initialize();

        Discharge(0.79f);
        Discharge(0.78f);
        Discharge(0.73f);
        Device.Battery = new Battery(0.73f, BatteryStatus.Charging);
        Host.Run(Wait.Seconds(3).AsTask());
        Discharge(0.72f);

        Assert.Equal(["discharging_speed=20", "discharging_speed=4"], _journal.Entries.Reverse().Select(entry => entry.Text.Split(' ')[1]));
    }

    private void Discharge(float level)
    {
        Device.Battery = new Battery(level, BatteryStatus.Discharging);
        Host.Run(Wait.Seconds(20.5f).AsTask());
    }

    private FirebaseAnalyticsService MakeService(RemoteConfig config) =>
        new(_journal, config, Substitute.For<IDeviceId>(), Substitute.For<IFirstSessionDataProvider>());
}
