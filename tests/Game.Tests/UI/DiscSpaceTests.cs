using Orvat.Framework.Data;
using Orvat.Framework.SystemMessages;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.SystemMessage.Impl;
using Tests.Context.Scripts;

namespace Game.Tests.UI;

public sealed class DiscSpaceTests : HostTest
{
    private readonly List<string> _shown = [];

    [Theory]
    [InlineData("300 300 300", "low")]
    // Somebody has made room while the window was open.
    [InlineData("10 900 900", "low")]
    [InlineData("10 10 10", "low none")]
    [InlineData("501 501 501", "")]
    public void WarnsOnceAndNeverKeepsThePlayerOut(string space, string expected)
    {
        var config = new RemoteConfig { LowDiscSpaceWarningBorder = 500, LowDiscSpaceCriticalBorder = 100 };
        using var checker = new DiscSpaceChecker(new Lazy<ISystemMessages>(() => new Messages(_shown)), config, new Disc(space));
        checker.Initialize();
        for (var scene = 0; scene < 3; scene++)
            Host.Run(checker.CheckDiscSpace());
        Assert.Equal(expected, string.Join(' ', _shown));
    }

    private sealed class Disc(string readings) : IDiscSpaceUtils
    {
        private readonly Queue<int> _readings = new(readings.Split(' ').Select(int.Parse));

        public int GetAvailableSpace() => _readings.Count > 1 ? _readings.Dequeue() : _readings.Peek();
    }

    private sealed class Messages(List<string> shown) : MockSystemMessage
    {
        public override Task ShowLowDiskSpace() => Show("low");

        public override Task ShowNoDiskSpace() => Show("none");

        private Task Show(string name)
        {
            shown.Add(name);
            return Task.CompletedTask;
        }
    }
}
