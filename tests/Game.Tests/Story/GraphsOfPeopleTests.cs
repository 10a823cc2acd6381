using Engine.Graphs;
using Orvat.DeveVudodad.City.Impl;

namespace Game.Tests.Story;

/// <summary>What the days of people are made of, without people.</summary>
public sealed class GraphsOfPeopleTests : HostTest
{
    private static readonly List<string> Told = [];

    private readonly GraphRunner _runner;

    public GraphsOfPeopleTests()
    {
        _runner = new SceneObject("Runner").AddComponent<GraphRunner>();
        Told.Clear();
    }

    [Theory]
    [InlineData("", true, "0a 2c 3d +")]
    [InlineData("maxIteration=\"3\"", true, "0a 2c +")]
    [InlineData("terminationCondition=\"FirstSuccess\"", true, "0a +")]
    [InlineData("terminationCondition=\"FirstSuccess\"", false, "0a 2c 3d -")]
    [InlineData("terminationCondition=\"FirstFailure\"", false, "0a -")]
    public void EachOfAListHasATurnUnlessTheyHaveGoneOrItIsEnough(string how, bool succeeds, string told)
    {
        var people = new[] { "a", "b", "c" }.Select(name => new SceneObject(name)).ToList();
        _runner.Blackboard.Set("people", people);
        _runner.Run(Host.Read<Graph>("round", $"""
            <Graph>
              <Selector>
                <Sequence>
                  <CharacterIterate targetList="people" current="one" storeIndex="number" {how}>
                    <Sequence><Hear on="one" /><Wait seconds="0.1" /><SetBehaviourFinishStatus succeeds="{succeeds}" /></Sequence>
                  </CharacterIterate>
                  <Hear text="+" />
                </Sequence>
                <Hear text="-" />
              </Selector>
            </Graph>
            """));
        people[1].Destroy();
        people.Add(new SceneObject("d"));
        Host.Step(40);
        Assert.Equal(told, string.Join(' ', Told));
    }

    [Fact]
    public void AWayThatGoesOnLeadsAlwaysFarther()
    {
        var bird = Host.Read<SceneObject>("bird", """
            <Object><ObjectPathMover _loopType="Incremental" _useSmoothCurveMovement="false"><_pathPoints>
              <Item position="0 0" duration="0.1" /><Item position="1 0" duration="0.1" /><Item position="1 1" />
            </_pathPoints></ObjectPathMover></Object>
            """).Create();
        var mover = bird.GetComponent<ObjectPathMover>()!;
        mover.GoToPointImmediately(0);
        var farthest = Vector3.Zero;
        for (var frame = 0; frame < 60; frame++)
        {
            Host.Step(1);
            Assert.True(Vector3.Distance(bird.Transform.LocalPosition, farthest) < 0.5f);
            farthest = bird.Transform.LocalPosition;
        }
        Assert.InRange(farthest.X, 3, 6);
        Assert.InRange(farthest.Y, 3, 6);
    }

    public sealed class HearActionTask : ActionTask
    {
        public string Text { get; init; } = "";

        protected override void OnExecute()
        {
            Told.Add(Text.Length > 0 ? Text : $"{(Blackboard.TryGet<int>("number", out var number) ? number : -1)}{Agent?.Name}");
            EndAction();
        }
    }
}
