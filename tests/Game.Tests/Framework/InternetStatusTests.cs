using Engine.Injection;
using Orvat.Framework;

namespace Game.Tests.Framework;

public sealed class InternetStatusTests : HostTest
{
    private const InternetStates Online = InternetStates.ReachableViaLocalAreaNetwork | InternetStates.AvailableInternet;
    private const InternetStates Offline = InternetStates.ReachableViaLocalAreaNetwork | InternetStates.NotAvailableInternet;

    private readonly Config _config = new();
    private readonly IInternetStatus _status;

    public InternetStatusTests()
    {
        Device.Reachability = NetworkReachability.Local;
        _status = new Container().BindInternetStatus(_config).Resolve<IInternetStatus>();
    }

    [Theory]
    [InlineData("Ok", 200, Online)]
    [InlineData(" ok", 200, Offline)]
    [InlineData("", 200, Offline)]
    [InlineData("ok", 500, Offline)]
    public void OnlyTheAgreedAnswerCounts(string answer, int status, InternetStates expected)
    {
        using var server = new WebServer(answer, status);
        Assert.Equal(InternetStates.None, _status.States);
        Assert.Equal(expected, Check(server));
    }

    [Fact]
    public void WithoutANetworkNobodyIsAsked()
    {
        Device.Reachability = NetworkReachability.None;
        using var server = new WebServer("ok");

        Assert.Equal(InternetStates.NotReachable | InternetStates.NotAvailableInternet, Check(server));
        Assert.Equal(0, server.Requests);
    }

    [Fact]
    public void WithoutAnybodyToAskANetworkHasToDo() => Assert.Equal(Online, Host.Await(_status.CheckAsync()));

    [Fact]
    public void ThoseWhoAskTogetherShareOneCheck()
    {
        using var server = new WebServer("ok");
        _config.Url = server.Url;
        var both = Task.WhenAll(_status.CheckAsync(), _status.CheckAsync());

        Assert.Equal([Online, Online], Host.RunInRealTime(both));
        Assert.Equal(1, server.Requests);
    }

    [Fact]
    public void TellsWhenTheInternetIsBack()
    {
        using var good = new WebServer("ok");
        using var bad = new WebServer("please log in");
        var restored = 0;
        _status.OnInternetStatusRestored += () => restored++;

        Check(good);
        Check(bad);
        Assert.Equal(0, restored);
        Check(good);
        Check(good);
        Assert.Equal(1, restored);
    }

    [Fact]
    public void ACancelledCheckKeepsTheLastAnswer()
    {
        using var good = new WebServer("ok");
        using var silent = new WebServer((_, _) => Task.CompletedTask);
        Check(good);

        using var cancellation = new CancellationTokenSource();
        _config.Url = silent.Url;
        var check = _status.CheckAsync(cancellation.Token);
        cancellation.Cancel();

        Assert.Equal(Online, Host.RunInRealTime(check));
        Assert.Equal(Online, Check(good));
    }

    private InternetStates Check(WebServer server)
    {
        _config.Url = server.Url;
        return Host.RunInRealTime(_status.CheckAsync());
    }

    private sealed class Config : IInternetStatusRemoteConfig
    {
        public string Url { get; set; } = "";
        public int Timeout => 5;
    }
}
