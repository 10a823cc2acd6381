using Orvat.Framework.OrvatTween.Impl;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Game.Tests.Tweens;

public class SequenceTests : TweenTest
{
    [Fact]
    public void IndependentEntriesFollowEachOtherAndDependentOnesShareTheirRootsTime()
    {
        var target = NewTarget();
        Read("""
            <MoveX points="8" time="1" ease="linear"/>
            <MoveY points="8" time="25% to 75%" ease="linear"/>
            <MoveX points="by 4" time="0.5 after 0.25" ease="linear"/>
            <MoveY points="times 2" time="1" ease="linear"/>
            """).CreateTweenSequence(target).Play(0);

        Run(0.5f);
        Assert.Equal(new Vector3(4, 4, 0), target.Position);
        Run(0.75f);
        Assert.Equal(new Vector3(8, 8, 0), target.Position);
        // The delay moves only its own entry, so both run now.
        Run(0.5f);
        Assert.Equal(new Vector3(12, 10, 0), target.Position);
        Run(0.75f);
        Assert.Equal(new Vector3(12, 16, 0), target.Position);
    }

    [Fact]
    public void AnEmptyEntryLeavesAGapAndWhatCannotBeAnimatedIsLeftOut()
    {
        var target = NewTarget();
        Read("""
            <MoveX points="1" time="1"/>
            <Empty/>
            <CanvasGroupAlpha points="0" time="5"/>
            <MoveX points="2" time="1" ease="linear"/>
            """).CreateTweenSequence(target).Play(0);
        Run(1.5f);
        Assert.Equal(1, target.Position.X);
        Run(2);
        Assert.Equal(1.5f, target.Position.X);
    }

    [Fact]
    public void OnlyARealEndRunsCompletionHandlers()
    {
        var calls = new List<string>();
        var animation = Read("""<MoveX points="1" time="1"/>""");
        var (jumping, stopped, complete) = (NewTarget(), NewTarget(), NewTarget());

        animation.CreateTweenSequence(jumping).OnComplete(() => calls.Add("jumped")).Play(0).GoToEnd();
        var stoppedSequence = animation.CreateTweenSequence(stopped).OnComplete(() => calls.Add("stopped")).Play(0).Stop();
        var completeSequence = animation.CreateTweenSequence(complete).OnComplete(() => calls.Add("complete")).Play(0.5f);
        Run(1.5f);

        Assert.Equal((1, 0, 1), (jumping.Position.X, stopped.Position.X, complete.Position.X));
        Assert.Equal(["complete"], calls);
        Assert.True(completeSequence.IsComplete());

        stoppedSequence.OnComplete(() => calls.Add("too late"));
        Assert.Equal(["complete", "too late"], calls);
        Assert.Equal(["Tween sequence is null!"], Log.Lines);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void ADestroyedTargetCompletesOrKills(bool isComplete, int completions)
    {
        var count = 0;
        var target = NewTarget();
        var sequence = Read("""<MoveX points="1" time="1"/>""").CreateTweenSequence(target)
            .OnComplete(() => count++).MonitorTargetDestruction(isComplete).Play(0);
        Run(0.5f);
        target.SceneObject.DestroyNow();
        Assert.Equal(completions, count);
        Assert.True(sequence.IsComplete());
        Run(1);
        Assert.Empty(Log.Lines);
    }

    [Fact]
    public void SharedValuesAreReadWhenTheSequenceIsCreated()
    {
        var animation = Read<TweenSequenceData>(
            """<TweenSequenceData _valueObject="to"><MoveX points="x" time="1"/><MoveY points="y" time="100%"/></TweenSequenceData>""",
            ("to.xml", """<TweenPositionToValueObject _toX="x" _toY="y" _toZ="z"/>"""),
            ("x.xml", "<FloatReference/>"), ("y.xml", "<FloatReference/>"), ("z.xml", "<FloatReference/>"));
        var (first, second) = (NewTarget(), NewTarget());

        Assert.Null(animation.GetValueObject<TweenFloatToValueObject>());
        var ends = animation.GetValueObject<TweenPositionToValueObject>()!;
        ends.SetPosition(new Vector3(1, 2, 0));
        var firstFlight = animation.CreateTweenClip(first).CreateTween();
        ends.SetPosition(new Vector3(3, 4, 0));
        var secondFlight = animation.CreateTweenClip(second).CreateTween();
        ends.SetPosition(default);
        firstFlight.Play(0);
        secondFlight.Play(0);
        Run(1);

        Assert.Equal((new Vector3(1, 2, 0), new Vector3(3, 4, 0)), (first.Position, second.Position));
    }

    [Fact]
    public async Task CancellingEndsTheWaitWithoutAnError()
    {
        using var cancellation = new CancellationTokenSource();
        var target = NewTarget();
        var playing = Read("""<MoveX points="1" time="1" ease="linear"/>""").PlayAsync(target, cancellation.Token);
        Run(0.5f);
        cancellation.Cancel();
        await playing;
        Run(1);
        Assert.Equal(0.5f, target.Position.X);
    }

    [Fact]
    public void WrongEntriesAreFoundWhenTheyAreLoaded()
    {
        var error = Assert.Throws<ContentException>(() => Read("\n<Move points=\"1, 2, 3\"/>\n<Path points=\"1\" _pathType=\"cubicBezier\"/>\n<Scale points=\"1 2\"/>"));
        Assert.Equal([2, 3, 4], error.Errors.Select(fault => fault.Line).Distinct());
        Assert.Throws<ContentException>(() => Read("""<PunchScale points="1"/>"""));
    }
}
