using Workbench.Restless;

namespace Game.Tests;

/// <summary>A few of the games that <c>./bench restless</c> plays by the hundred.</summary>
public sealed class RestlessPlayerTests : HostTest
{
    private const int MinutesOfPlay = 3;

    /// <summary>One from each beginning; where there is time, several.</summary>
    public static TheoryData<int> Numbers => [.. Enumerable.Range(1, Environment.GetEnvironmentVariable("CI") == "true" ? 20 : 5)];

    [Theory]
    [MemberData(nameof(Numbers))]
    public void FindsNothingWrong(int number)
    {
        var player = new RestlessPlayer(Host, number);
        try
        {
            player.Play(MinutesOfPlay);
        }
        finally
        {
            TestContext.Current.TestOutputHelper?.WriteLine(string.Join('\n', player.Diary.TakeLast(40)));
        }
    }

    /// <summary>Or nobody could look into what was found.</summary>
    [Fact]
    public void TheSameNumberPlaysTheSameGame()
    {
        var first = Describe(Host);
        Host.Dispose();
        using var host = new HeadlessHost();
        Assert.Equal(first, Describe(host));
    }

    private static string Describe(HeadlessHost host)
    {
        var player = new RestlessPlayer(host, 4);
        player.Play(1);
        return $"{string.Join('\n', player.Diary)}\n{Randomness.State}\n{SceneReport.Write()}";
    }
}
