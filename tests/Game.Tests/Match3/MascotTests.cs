using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class MascotTests : GameTest
{
    [Fact]
    public void HollinFeelsWithThePlayer()
    {
        WaitForHome();
        PlayLevel();
        WaitForLevel();
        var mascot = Scenes.Active.Find<DizeHudAnimationController>()!;
        Assert.Equal(DizeHudState.Idle, mascot.CurrentState);
        mascot.NotifyMovesLeft(5);
        Assert.Equal(DizeHudState.Worry, mascot.CurrentState);
        mascot.NotifyMovesLeft(10);
        Assert.Equal(DizeHudState.Idle, mascot.CurrentState);
        WinLevel();
        Host.StepUntil(() => mascot.CurrentState == DizeHudState.Happy, 10);
        // The moves that are left turn into coins now.
        mascot.NotifyMovesLeft(0);
        Assert.Equal(DizeHudState.Happy, mascot.CurrentState);
    }
}
