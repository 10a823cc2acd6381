using Orvat.DeveVudodad.LiveOps.Impl;

namespace Game.Tests.BattlePass;

public sealed class BattlePassTrackTests
{
    private readonly BattlePassState _state = new()
    {
        BattlePassBundles =
        [
            new() { BattlePassBundleState = BattlePassBundleState.ReadyForCollect },
            new() { TargetPoints = 20, IsGold = true },
            new() { TargetPoints = 30 },
        ],
    };

    private readonly BattlePassTrack _track;

    public BattlePassTrackTests() =>
        _track = new BattlePassTrack(_state, new BattlePassConfig { PointsForSafeStep = 40, CrystalsForSafeStep = 5, MaxSafeCrystals = 10 });

    [Theory]
    [InlineData("10", 1, 1, 0, 0)]
    [InlineData("10 15", 2, 1, 0, 0)]
    [InlineData("50", 3, 2, 0, 0)]
    [InlineData("70", 3, 2, 0, 20)]
    [InlineData("70 30", 3, 2, 5, 10)]
    [InlineData("70 30 30 30", 3, 2, 10, 40)]
    public void PointsOpenGiftsInTheirOrderAndThenFillTheSafe(string points, int open, int uncollected, int crystals, int safePoints)
    {
        Add(points);
        Assert.Equal((open, uncollected), (_track.OpenCount, _track.CountUncollected(_track.OpenCount)));
        Assert.Equal((crystals, safePoints), (_state.SafeData.RealCollectedCrystals, _state.SafeData.RealCollectedPoints));
        Assert.Equal(crystals == 10, _track.IsSafeCompleted);
    }

    /// <summary>Each bar as place:from-to.</summary>
    [Theory]
    [InlineData("10", "5", "1:10-15")]
    [InlineData("10", "15", "1:10-20 2:0-5")]
    [InlineData("10", "60", "1:10-20 2:0-30 3:0-20")]
    [InlineData("60", "35", "3:10-40 3:0-5")]
    [InlineData("60 35", "40", "3:5-40")]
    [InlineData("60 35", "", "")]
    public void WhoLooksAgainSeesWhatIsNew(string seen, string added, string bars)
    {
        Add(seen);
        var (progress, safe) = (_track.Progress, _state.SafeData);
        Add(added);
        Assert.Equal(bars, string.Join(' ', _track.GetSteps(progress, safe.RealCollectedCrystals, safe.RealCollectedPoints).Select(step => $"{step.Place}:{step.From}-{step.To}")));
    }

    private void Add(string points) => points.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList().ForEach(win => _track.AddPoints(int.Parse(win)));
}
