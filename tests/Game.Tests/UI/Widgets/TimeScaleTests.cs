using Engine.Graphs;
using Game.Tests.Gui;
using NSubstitute;
using Orvat.DeveVudodad.SkipButton;

namespace Game.Tests.Widgets;

public sealed class TimeScaleTests : WindowTest
{
    private readonly ISkipCutscene _skipping = Substitute.For<ISkipCutscene>();

    public TimeScaleTests() => Container.Bind<ISkipCutscene>().ToInstance(_skipping);

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    [InlineData(1, 4)]
    public void TheGameGoesOverToAnotherSpeed(float from, float to)
    {
        _skipping.IsTimeScaleDefault.Returns(true);
        GameTime.Scale = from;
        var graph = Start(to);
        Host.Step(8);
        Assert.Equal("change", graph.CurrentState);
        Assert.NotEqual(from, GameTime.Scale);
        Host.Step(30);
        Assert.Equal((null, to), (graph.CurrentState, GameTime.Scale));
    }

    [Fact]
    public void APlayerWhoHurriesKeepsTheirSpeed()
    {
        GameTime.Scale = 3;
        var graph = Start(1);
        Host.Step(3);
        Assert.Equal((null, 3), (graph.CurrentState, GameTime.Scale));

        _skipping.IsTimeScaleDefault.Returns(true);
        graph = Start(2);
        Host.Step(3);
        GameTime.Scale = 3;
        _skipping.OnTimeScaleBecomeIncrease += Raise.Event<Action>();
        Host.Step(3);
        Assert.Equal((null, 3), (graph.CurrentState, GameTime.Scale));
    }

    private GraphRunner Start(float scale) => Read<GraphRunner>($"to{scale}", $"""
        <Object><GraphRunner><_states>
          <Item name="change"><SetTimescale><_executionTime value="0.5" /><_timeScale value="{scale}" /></SetTimescale></Item>
        </_states></GraphRunner></Object>
        """).Create();
}
