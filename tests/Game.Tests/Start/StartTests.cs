using Engine.Injection;
using Orvat.Framework.Logger;

namespace Game.Tests.Main;

public sealed class StartTests : GameTest
{
    [Fact]
    public void ABeginAPlayedLevelAndANewBeginLeaveNoComplaintInTheLog()
    {
        WaitForHome();
        Host.StepUntil(() => Scenes.Find("start") is null);
        PlayLevel();
        WaitForLevel();

        StartGame();
        WaitForHome();
        Host.Step(60);

        Assert.DoesNotContain(Host.LogLines, line => !line.StartsWith("Log: ", StringComparison.Ordinal));
        Assert.Equal(["contexts/first", "contexts/premain", "contexts/main", "city/city"], Scenes.Loaded.Select(scene => scene.Path));
        GameLife.End();
        Assert.DoesNotContain(Host.LogLines, line => !line.StartsWith("Log: ", StringComparison.Ordinal));
        Assert.Contains("[Log] : [Loader] Loading time", File.ReadAllText(Assert.Single(Directory.GetFiles(new FileLoggerOptions().Directory))));
    }

    /// <summary>A service that lacks another is found here, not by the first who asks for it.</summary>
    [Fact]
    public void EveryServiceCanBeMade()
    {
        // With those of the testers.
        Device.IsDebugBuild = true;
        WaitForHome();
        var contexts = Container.Root.Resolve<SceneContextRegistry>().All.Select(context => context.Container);
        Assert.All(contexts.SelectMany(container => container.Contracts.Select(contract => (container, contract))), service => service.container.Resolve(typeof(List<>).MakeGenericType(service.contract)));
    }
}
