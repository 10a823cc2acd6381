using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.Impl;

namespace Game.Tests.Tweens;

public class StepSequenceTests : TweenTest
{
    [Fact]
    public void AnIndependentStepWaitsForAllBeforeIt()
    {
        var target = NewTarget();
        var ends = 0;
        var sequence = Create("""
            <MoveX points="by 1" time="0.5" ease="linear"/>
            <MoveY points="by 1" time="50% to 300%" ease="linear"/>
            <MoveZ points="by 1" time="0.5 after 0.25" ease="linear"/>
            """, target).SetLoops(1).OnComplete(() => ends++);
        sequence.Play(0);

        Run(1.5f);
        Assert.Equal(new Vector3(1, 1, 0), target.Position);
        Run(0.75f);
        Assert.Equal((new Vector3(1, 1, 1), 0), (target.Position, ends));
        // Once more from where the first time ended.
        Run(3);
        Assert.Equal((new Vector3(2, 2, 2), 1), (target.Position, ends));
    }

    [Fact]
    public void StepsThatTakeNoTimeEndInsideThePlay()
    {
        var ends = 0;
        Create("<Empty/><Empty/>", NewTarget()).OnComplete(() => ends++).Play(0);
        Assert.Equal(1, ends);

        var endless = Create("<Empty/>", NewTarget()).OnComplete(() => ends++).SetLoops(-1).Play(0);
        Run(1);
        endless.Stop();
        Run(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void StoppedOrOrphanedStepsStandStill()
    {
        var (stopped, orphan) = (NewTarget(), NewTarget());
        var ends = 0;
        var steps = Read<TweenSubSequenceData>("""<TweenSubSequenceData><MoveX points="1" time="1" ease="linear"/></TweenSubSequenceData>""");
        var first = steps.CreateTweenSequence(stopped).OnComplete(() => ends++).Play(0);
        steps.CreateTweenSequence(orphan).OnComplete(() => ends++).MonitorTargetDestruction(true).Play(0);
        Run(0.5f);
        first.Stop();
        orphan.SceneObject.DestroyNow();
        Run(1);
        Assert.Equal((0.5f, 1), (stopped.Position.X, ends));
        Assert.Empty(Log.Lines);
    }

    private ITweenSequence Create(string entries, Transform target) =>
        Read<TweenSubSequenceData>($"<TweenSubSequenceData>{entries}</TweenSubSequenceData>").CreateTweenSequence(target);
}
