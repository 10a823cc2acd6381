using Engine.Injection;
using Engine.UI;
using Game.Tests.Gui;
using NSubstitute;
using Orvat.DeveVudodad.Quests;
using Orvat.HollinOfUsko.Nakama;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;
using Timer = Orvat.DeveVudodad.Tokens.Timer;

namespace Game.Tests.Story;

public sealed class WaitingQuestTests : WindowTest
{
    private readonly IChampionsTournament _league = Substitute.For<IChampionsTournament>();
    private readonly IQuestsTimersDataProvider _timers = Substitute.For<IQuestsTimersDataProvider>();

    [Fact]
    public void TheBookTellsWhenTheNextChapterBegins()
    {
        var timer = new Timer(false);
        timer.StartForSeconds(3 * 3600 + 60);
        _league.IsActive.Returns(true);
        _timers.TryGetWaitingQuestTimer(out Arg.Any<int>(), out Arg.Any<ITimer?>()).Returns(call =>
        {
            (call[0], call[1]) = (4, timer);
            return true;
        });
        var panel = CreatePanel();
        Assert.Equal("Chapter 2", panel.Find("Chapter")!.GetComponent<Text>()!.Value);
        var hint = panel.Find("When/waiting-hint/Panel/Label")!.GetComponent<Text>()!;
        Assert.Contains("3h 1m", hint.Value);
        timer.Finish();
        Assert.StartsWith("It’s time!", hint.Value);
    }

    [Fact]
    public void WithoutALeagueNobodyWaits() => Assert.False(CreatePanel().IsActive);

    private SceneObject CreatePanel()
    {
        var chapters = Substitute.For<IChapterController>();
        chapters.GetChapterNumberByQuestId(4).Returns(2);
        var container = new Container(Container);
        container.Bind<IChampionsTournament>().ToInstance(_league);
        container.Bind<IQuestsTimersDataProvider>().ToInstance(_timers);
        container.Bind<IChapterController>().ToInstance(chapters);
        container.Bind<IQuestsDataController>().ToInstance(Substitute.For<IQuestsDataController>());
        return container.Create(Assets.Load<SceneObject>("quest-book/waiting")!);
    }
}
