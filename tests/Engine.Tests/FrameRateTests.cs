namespace Engine.Tests;

public class FrameRateTests
{
    [Theory]
    [InlineData(60, 60, 60)]
    [InlineData(50, 60, 50)]
    [InlineData(75, 60, 75)]
    [InlineData(144, 60, 72)]
    [InlineData(165, 60, 55)]
    [InlineData(240, 60, 60)]
    [InlineData(60, 30, 30)]
    [InlineData(60, 120, 60)]
    [InlineData(144, 0, 144)]
    public void EveryFrameStaysForAsManyPicturesOfTheMonitor(int monitor, int wanted, double rate) => Assert.Equal(rate, FrameRate.Choose(monitor, wanted));
}
