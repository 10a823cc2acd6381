using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Impl;
using Orvat.Framework.Logger;
using Orvat.Framework.Logger.Impl;

namespace Game.Tests.Framework;

public sealed class LoggerTests : IDisposable
{
    private readonly TestContent _content = new(("small.xml", "<FileLoggerOptions _sizeLimit=\"60\"/>"));
    private readonly List<string> _received = [];
    private readonly HeadlessHost _host;
    private readonly LoggerModule _logger;

    public LoggerTests()
    {
        _host = new HeadlessHost(SourceFolder.Index(_content.Folder)) { ThrowsLoggedExceptions = false };
        _logger = new LoggerModule();
        _host.Clock.Now = new DateTimeOffset(2026, 12, 18, 23, 59, 59, 999, TimeSpan.Zero);
        _logger.OnLogReceived += (level, text) => _received.Add($"{level}: {text}");
    }

    private static string Folder => Path.Combine(OrvatDataPath.PersistentDataPath, "logs");

    public void Dispose()
    {
        _logger.Dispose();
        _host.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void HandsOnWhatIsNoNoise()
    {
        Log.Warning("Postprocessing is old");
        Log.Warning("postprocessing is old");
        Log.Info("Postprocessing is old");
        foreach (var milliseconds in new[] { 0, 500, 700 })
        {
            _host.Clock.Now += TimeSpan.FromMilliseconds(milliseconds);
            Log.Exception(new IOException("full"));
        }
        Log.Exception(new IOException("gone"));

        string[] kept = ["Warning: postprocessing is old", "Log: Postprocessing is old", "Exception: full", "Exception: full", "Exception: gone"];
        Assert.Equal(kept, _host.LogLines);
        Assert.Equal(kept, _received.Select(line => line.TrimEnd('\t')));

        _logger.Dispose();
        Log.Info("after");
        Assert.Equal((6, 5), (_host.LogLines.Count, _received.Count));
    }

    [Fact]
    public void AFailingReaderDoesNotDisturbWhoLogs()
    {
        _logger.OnLogReceived += (_, _) => throw new InvalidOperationException("torn");
        Log.Info("hello");
        Assert.Equal(["Log: hello", "Exception: torn"], _host.LogLines);
    }

    [Theory]
    [InlineData(false, "1 2")]
    [InlineData(true, "5 6")]
    public void AFullFileIsPutAside(bool isThreaded, string aside)
    {
        // Each line has 48 bytes, so every second one is too much.
        using (Start(isThreaded, Assets.Load<FileLoggerOptions>("small")))
            foreach (var line in "1234567")
                Log.Info($"number {line}");

        Assert.Equal(aside, Numbers("log20261218.first.txt"));
        Assert.Equal("2026-12-18 23:59:59.999 +00:00 [Log] : number 7\n", File.ReadAllText(Path.Combine(Folder, "log20261218.txt")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyTheLatestFilesStay(bool isThreaded)
    {
        Directory.CreateDirectory(Folder);
        foreach (var age in new[] { 2, 4, 1, 3 })
        {
            var path = Path.Combine(Folder, $"{age}.any");
            File.WriteAllText(path, "");
            File.SetLastWriteTimeUtc(path, new DateTime(2026, 1, 10 - age));
        }
        Start(isThreaded).Dispose();
        Assert.Equal(["1.any", "2.any", "3.any"], Directory.GetFiles(Folder, "*.any").Select(Path.GetFileName).Order());
    }

    [Fact]
    public void LinesThatCouldNotBeWrittenFollowLater()
    {
        using var logger = Start(isThreaded: false);
        var obstacle = Directory.CreateDirectory(Path.Combine(Folder, "log20261218.txt"));
        Log.Info("number 1");
        _host.Step(3);
        obstacle.Delete();
        // A new day has begun meanwhile.
        Log.Info("number 2");
        _host.Step();

        Assert.Equal("1", Numbers(obstacle.Name));
        Assert.Contains("denied", File.ReadAllLines(obstacle.FullName)[1]);
        Assert.Equal("2", Numbers("log20261219.txt"));
    }

    [Fact]
    public void ErrorsReachThePlatformsAnalytics()
    {
        var analytics = new Analytics();
        using var sender = new AnalyticsLogger(_logger, analytics);
        Log.Warning("warning");
        Log.Error("");
        Log.Error("early");
        Log.Exception(new IOException("exception"));
        Assert.Empty(analytics.Sent);

        analytics.IsEnabled = true;
        Log.Error("refused");
        Log.Error("late");
        Assert.True(SpinWait.SpinUntil(() => analytics.Sent.Count == 3, TimeSpan.FromSeconds(10)));
        Assert.Equal(["early", "refused", "late"], analytics.Sent);
        Assert.Contains("Warning: Failed to send analytics event (TooManyRequests): refused", _host.LogLines);
    }

    private static string Numbers(string file) =>
        string.Join(' ', File.ReadAllLines(Path.Combine(Folder, file)).Where(line => line.Contains("number")).Select(line => line[^1]));

    private IDisposable Start(bool isThreaded, FileLoggerOptions? options = null) =>
        isThreaded ? new FileLoggerThread(_logger, options) : new FileLogger(_logger, options);

    private sealed class Analytics : IPlatformAnalytics
    {
        public List<string> Sent { get; } = [];

        public bool IsEnabled { get; set; }

        public PlatformAnalyticsResult SendEvent(string name, IReadOnlyDictionary<string, object?> parameters)
        {
            var message = (string)parameters["message"]!;
            Sent.Add(message);
            return message == "refused" ? PlatformAnalyticsResult.TooManyRequests : PlatformAnalyticsResult.Ok;
        }
    }
}
