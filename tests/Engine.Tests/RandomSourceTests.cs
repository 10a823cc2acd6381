namespace Engine.Tests;

public class RandomSourceTests
{
    private readonly RandomSource _random = new(7);

    [Fact]
    public void ItsStateRepeatsWhatFollowed()
    {
        _random.Next(10);
        var state = _random.State;
        var first = Draw();
        _random.State = state;
        Assert.Equal(first, Draw());
        Assert.NotEqual(first, Draw());
    }

    [Fact]
    public void WholeNumbersLeaveOutTheUpperBound()
    {
        var drawn = Enumerable.Range(0, 1000).Select(_ => _random.Range(-1, 2)).ToHashSet();
        Assert.Equal([-1, 0, 1], drawn.Order());
        Assert.Equal(5, _random.Range(5, 5));
    }

    [Fact]
    public void PlayAndLooksAreStoredTogether()
    {
        Randomness.Seed(0xFEDCBA9876543210);
        var state = Randomness.State;
        var drawn = (Randomness.Game.NextFloat(), Randomness.Looks.NextFloat());
        Randomness.State = state;
        Assert.Equal(drawn, (Randomness.Game.NextFloat(), Randomness.Looks.NextFloat()));
    }

    private List<int> Draw() => [.. Enumerable.Range(0, 20).Select(_ => _random.Next(1000))];
}
