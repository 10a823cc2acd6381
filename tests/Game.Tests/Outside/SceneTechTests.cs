using Engine.Injection;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Analytics;

namespace Game.Tests.Outside;

public sealed class SceneTechTests : GameTest
{
    [Fact]
    public void EachSceneIsToldWhenItComesAndWhenItGoes()
    {
        WaitForHome();
        var told = new List<string>();
        var signals = Services.Resolve<SignalBus>();
        using var entered = signals.Subscribe<OnSceneEnteredSignal>(signal => told.Add("entered " + signal.Name));
        using var left = signals.Subscribe<OnStartSceneLeaveSignal>(signal => told.Add("left " + signal.Name));
        var home = Services.Resolve<IScenes>().CurrentSceneData!.SceneName;
        PlayLevel();
        WaitForLevel();
        Assert.Equal(["left " + home, "entered " + Services.Resolve<IScenes>().CurrentSceneData!.SceneName], told);
    }
}
