using Orvat.Analytics.Tech;
using Orvat.HollinOfUsko.Analytics;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Game.Tests.Outside;

public sealed class TechAnalyticsTests
{
    private readonly EventJournal _journal = new();

    [Theory]
    [InlineData(0, "", "tech_start, other")]
    [InlineData(1, "", "tech_start, tech_step, other")]
    [InlineData(5, "^tech_", "tech_start, tech_step, tech_detail")]
    public void TheConfigurationSaysHowMuchIsTold(int level, string mask, string told)
    {
        var service = new FirebaseAnalyticsService(_journal, new RemoteConfig { TechLogLevel = level, TechLogMask = mask });

        service.LogEvent(new TechEvent { Name = "tech_start" });
        service.LogEvent(new TechEvent { Name = "tech_step", LogLevel = TechEventLoggingLevel.Standard });
        service.LogEvent(new TechEvent { Name = "tech_detail", LogLevel = TechEventLoggingLevel.Detail });
        service.LogEvent(new TechEvent { Name = "other" });

        Assert.Equal(told, string.Join(", ", _journal.Entries.Reverse().Select(entry => entry.Name)));
    }

    [Fact]
    public void TestersSeeWhatFirebaseWouldRefuse()
    {
        var service = new FirebaseAnalyticsService(_journal, new RemoteConfig());
        service.SetCommonParameter("number", () => 7);

        service.LogEvent(new TechEvent { Name = "long", StringParameters = [new("text", new string('x', 150)), new("its-key", "y")] });

        var entry = Assert.Single(_journal.Entries);
        Assert.Equal($"Firebase: number=7, text={new string('x', 100)}, its-key=y\nFirebase refuses the key its-key", entry.Text);
    }
}
