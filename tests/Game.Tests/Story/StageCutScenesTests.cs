using Engine.Graphs;
using Engine.Injection;
using Game.Tests.Gui;
using NSubstitute;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Game.Tests.CutScenes;

public sealed class StageCutScenesTests : WindowTest
{
    private readonly ReactiveProperty<int> _stage = new(1);

    /// <summary>A level begins only when this has called back.</summary>
    [Fact]
    public void ALessonIsTaughtOnceAndTheLevelBeginsInAnyCase()
    {
        Read<Graph>("swap", """<Graph><Wait seconds="0.1" /></Graph>""");
        Read<Graph>("again", """<Graph><Wait seconds="0.1" /></Graph>""");
        Read<CutScenesByGameStageConfig>("lessons", """
            <CutScenesByGameStageConfig><_cutSceneByGameStageDatas>
              <Item gameStage="1"><cutSceneDataReference cutscene="swap" /></Item>
              <Item gameStage="2" isRepeatable="true" needOverrideAfterFirstShowing="true"><cutSceneDataReference cutscene="swap" /><overridedCutSceneDataReference cutscene="again" /></Item>
              <Item gameStage="3" needSkipIfAlternativeCutsceneWasShown="true"><cutSceneDataReference cutscene="swap" /><alternativeCutscene cutscene="again" /></Item>
            </_cutSceneByGameStageDatas></CutScenesByGameStageConfig>
            """);
        Container.Create(Read("player", "<Object><GraphRunner /><CutscenePlayer /></Object>"));
        var executor = MakeExecutor();
        Assert.Equal(["swap"], Teach(executor));
        Assert.Empty(Teach(executor));
        _stage.Value = 2;
        Assert.Equal(["swap"], Teach(executor));
        Assert.Equal(["again"], Teach(executor));
        _stage.Value = 3;
        Assert.Empty(Teach(executor));
        _stage.Value = 4;
        Assert.Empty(Teach(executor));
    }

    private Match3CutSceneExecutorByGameStage MakeExecutor()
    {
        var chart = Substitute.For<ILevelsChart>();
        chart.MainGameStage.Returns(_stage);
        var saves = Substitute.For<ISaveStateProvider>();
        saves.SideCharacterQuestsSave.Returns(new SideCharacterQuestsSave());
        var level = new Container(Container);
        level.Bind<ILevelsChart>().ToInstance(chart);
        level.Bind<ISaveStateProvider>().ToInstance(saves);
        level.Bind<IChampionsTournament>().ToInstance(new MockChampionsTournament());
        level.Bind<CutScenesResourcesProvider>().ToInstance(Read<CutScenesResourcesProvider>("taught", """<CutScenesResourcesProvider _cutScenesByGameStageM3Config="lessons" />"""));
        return level.Create(Read("executor", "<Object><Match3CutSceneExecutorByGameStage /></Object>")).GetComponent<Match3CutSceneExecutorByGameStage>()!;
    }

    private List<string> Teach(Match3CutSceneExecutorByGameStage executor)
    {
        var played = new List<string>();
        var isOver = false;
        using var follow = Container.Resolve<CutScenesModule>().CurrentCutscene.Subscribe(scene =>
        {
            if (scene is not null)
                played.Add(scene.Name);
        });
        executor.StartTutorial(() => isOver = true);
        Host.StepUntil(() => isOver, 2);
        return played;
    }
}
