using Engine.Injection;
using NSubstitute;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tutorials.Impl;

namespace Game.Tests.Story;

public sealed class TutorialsLoggerTests : HostTest
{
    private readonly IMatch3Module _match3 = Substitute.For<IMatch3Module>();
    private readonly List<string> _told = [];

    [Fact]
    public void StepsAreNumberedAnewWithEachLevelAndSaySoWhenTheyAreSkipped()
    {
        var container = new Container();
        container.DeclareSignal<OnTutorialStepStartSignal>();
        container.DeclareSignal<OnTutorialStepEndSignal>();
        var signals = container.Resolve<SignalBus>();
        signals.Subscribe<OnTutorialStepStartSignal>(signal => _told.Add(signal.Type));
        signals.Subscribe<OnTutorialStepEndSignal>(signal => _told.Add($"{signal.Type} {signal.Visit.StepTime}{(signal.WasSkipped ? " skipped" : "")}"));
        using var logger = new TutorialsLogger(_match3, signals);
        logger.Initialize();
        for (var game = 0; game < 2; game++)
        {
            _match3.OnSessionStart += Raise.Event<Action<ILevelSession>>(Substitute.For<ILevelSession>());
            logger.StartTutorialLogging("swap");
            logger.LogStartStep();
            Host.Run(Wait.Seconds(2.5f).AsTask());
            logger.LogEndStep();
            logger.LogStartStep();
            logger.LeaveTutorial("swap");
            logger.LeaveTutorial("swap");
        }

        string[] game1 = ["swap_1", "swap_1 2", "swap_2", "swap_2 0 skipped"];
        Assert.Equal([.. game1, .. game1], _told);
    }
}
