using Engine.Graphs;

namespace Engine.Tests;

public sealed class GraphTests : HostTest
{
    private static readonly List<string> Told = [];

    private readonly GraphRunner _runner;
    private readonly List<bool> _ends = [];

    public GraphTests()
    {
        _runner = new SceneObject("Runner").AddComponent<GraphRunner>();
        Told.Clear();
    }

    [Fact]
    public void EachRunBeginsAnew()
    {
        var graph = Read("""<Graph><Tell text="a" /><Wait seconds="0.1" /><Tell text="b" /></Graph>""");
        for (var run = 1; run <= 2; run++)
        {
            _runner.Run(graph, _ends.Add);
            Assert.True(_runner.IsTaskRunning);
            Host.Step(10);
        }
        Assert.Equal(["a 1", "b 1", "a 1", "b 1"], Told);
        Assert.Equal([true, true], _ends);
        Assert.Null(_runner.Graph);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStopIsToldOnceAndBreaksOffTheTask(bool isSuccess)
    {
        _runner.Run(Read("""<Graph><Tell text="a" isEndless="true" /><Tell text="b" /></Graph>"""), _ends.Add);
        _runner.Stop(isSuccess);
        _runner.Stop();
        Host.Step(2);
        Assert.Equal(["a 1", "a broken off"], Told);
        Assert.Equal([isSuccess], _ends);
    }

    [Fact]
    public void ItsEndMayBeginTheNextOne()
    {
        var graph = Read("""<Graph><Tell text="a" /></Graph>""");
        var runs = 0;
        _runner.Run(graph, Again);
        Assert.Equal((3, null), (runs, _runner.Graph));

        void Again(bool isSuccess)
        {
            if (++runs < 3)
                _runner.Run(graph, Again);
        }
    }

    [Fact]
    public void APauseHoldsBackWhatComesNext()
    {
        _runner.Run(Read("""<Graph><Wait seconds="0.1" /><Tell text="a" /></Graph>"""), _ends.Add);
        _runner.Pause();
        Host.Step(30);
        Assert.Empty(Told);
        Assert.True(_runner.IsTaskRunning);
        _runner.Resume();
        Host.Step(10);
        Assert.Equal(["a 1"], Told);
    }

    [Fact]
    public void TasksActOnVariablesAndOnObjectsOfTheScene()
    {
        var house = new SceneObject("House");
        new SceneObject("Door", house);
        _runner.Blackboard.Set("Guest", new SceneObject("Hollin"));
        _runner.Run(Read("""<Graph><Tell /><Tell on="Guest" /><Tell on="House/Door" /><Tell on="Nobody" /></Graph>"""));
        Assert.Equal(["Runner 1", "Hollin 1", "Door 1", " 1"], Told);
    }

    [Theory]
    [InlineData("""<Sequence><Tell text="a" /><Wait seconds="0.1" /><Tell text="b" /><Chance share="0" /><Tell text="c" /></Sequence>""", "a 1, b 1, end 1")]
    [InlineData("""<Selector><Chance share="0" /><Sequence><Tell text="a" /><Chance share="0" /></Sequence><Tell text="b" /><Tell text="c" /></Selector>""", "a 1, b 1, end 1")]
    public void TasksMayBeMadeOfOthers(string task, string told)
    {
        _runner.Run(Read($"""<Graph>{task}<Tell text="end" /></Graph>"""));
        Host.Step(10);
        Assert.Equal(told, string.Join(", ", Told));
    }

    [Fact]
    public void WhatIsImportantHoldsUpWhatIsNot()
    {
        _runner.Run(Read("""
            <Graph><Priority>
              <Sequence><IsRinging /><Tell text="answer" /><Wait seconds="0.5" /></Sequence>
              <Sequence><Wait seconds="0.3" /><Tell text="dig" /></Sequence>
            </Priority></Graph>
            """));
        Host.Step(12);
        _runner.Blackboard.Set("ringing", true);
        Host.Step(2);
        _runner.Blackboard.Set("ringing", false);
        Host.Step(24);
        Assert.Equal(["answer 1"], Told);
        Host.Step(14);
        Assert.Equal(["answer 1", "dig 1"], Told);
        Host.Step(20);
        Assert.Equal("dig 2", Told[^1]);
        _runner.Stop();
        Host.Step(60);
        Assert.Equal(3, Told.Count);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("""<Item to="Answer"><Chance share="0" /></Item>""", null)]
    public void WhoWaitsForNobodyGivesUp(string otherWay, bool? end)
    {
        var caller = new SceneObject("Caller");
        _runner.Blackboard.Set("caller", caller);
        _runner.Run(Read($"""
            <Graph><_states>
              <Item name="Wait"><exits><Item to="Answer"><IsRinging /></Item>{otherWay}</exits></Item>
              <Item name="Answer"><Tell text="answer" /></Item>
            </_states></Graph>
            """), _ends.Add);
        Host.Step(10);
        Assert.Empty(_ends);
        caller.Destroy();
        Host.Step(2);
        Assert.Equal(end is { } isSuccess ? [isSuccess] : [], _ends);
        Assert.Empty(Told);
    }

    [Fact]
    public void ObjectsOfASceneReferToEachOther()
    {
        using var content = new TestContent(
            ("street.xml", """<Scene><Object name="Lamp"><Friend other="#Cat" /></Object><Object name="House"><Object name="Cat" /></Object></Scene>"""));
        Scenes.Load("street");
        FrameLoop.Step(1 / 60f);
        FrameLoop.Step(1 / 60f);
        Assert.Equal("Cat", Scenes.Active.Find<Friend>()!.Other.Name);
    }

    private Graph Read(string text) => Host.Read<Graph>("graph", text);

    public sealed class Friend : Component
    {
        [Authored] public SceneObject Other { get; set; } = null!;
    }

    public sealed class IsRingingConditionTask : ConditionTask
    {
        public override bool IsHopeless => Blackboard.TryGet<SceneObject>("caller", out var caller) && caller.IsDestroyed;

        protected override bool OnCheck() => Blackboard.TryGet<bool>("ringing", out var isRinging) && isRinging;
    }

    public sealed class TellActionTask : ActionTask
    {
        private int _runs;

        public string Text { get; init; } = "";

        public bool IsEndless { get; init; }

        protected override void OnExecute()
        {
            Told.Add($"{(Text.Length > 0 ? Text : Agent?.Name)} {++_runs}");
            if (!IsEndless)
                EndAction();
        }

        protected override void OnStop(bool isInterrupted)
        {
            if (isInterrupted)
                Told.Add($"{Text} broken off");
        }
    }
}
