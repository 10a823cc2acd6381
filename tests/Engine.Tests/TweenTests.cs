using Engine.Animation;

namespace Engine.Tests;

public class TweenTests
{
    private readonly List<string> _calls = [];
    private float _value;

    public TweenTests() => RunOnce.Run();

    [Fact]
    public void AMembersDelayShiftsOnlyItselfAndStartsAreReadWhenReached()
    {
        var group = new TweenGroup()
            .Append(To(10, 1))
            .AppendCallback(() => _calls.Add($"at {_value}"));
        var late = To(20, 1);
        late.Delay = 0.5f;
        group.Append(late);
        Assert.Equal(2.5f, group.Duration);

        group.Play();
        Run(1.25f);
        Assert.Equal(10, _value);
        Assert.Equal(["at 10"], _calls);
        Run(0.75f);
        Assert.Equal(15, _value);
        Run(0.5f);
        Assert.True(group.IsComplete && group.IsKilled);
    }

    [Fact]
    public void OnlyARealEndRunsCompletionHandlers()
    {
        var killed = To(1, 1);
        killed.Completed += () => _calls.Add("never");
        killed.Killed += () => _calls.Add("killed");
        killed.Play();
        killed.Kill();

        var jumped = new TweenGroup().Append(To(5, 1)).AppendCallback(() => _calls.Add("inner"));
        jumped.Completed += () => _calls.Add("never");
        jumped.ClearCompletionHandlers();
        jumped.Complete();
        Assert.Equal(5, _value);
        Assert.Equal(["killed", "inner"], _calls);
    }

    [Fact]
    public void LoopsBeginWhereTheFirstOneDid()
    {
        var group = new TweenGroup().Append(To(1, 1)).AppendCallback(() => _calls.Add("loop"));
        group.Loops = 3;
        group.Play();
        Run(1.5f);
        Assert.Equal(0.5f, _value);
        Run(1.5f);
        Assert.Equal(1, _value);
        Assert.Equal(["loop", "loop", "loop"], _calls);
    }

    [Fact]
    public void StartAndEndMayBeRewrittenWhenATweenBegins()
    {
        var tween = To(0, 1);
        tween.Playing += () =>
        {
            tween.StartValue = 100;
            tween.ChangeValue = 50;
            tween.ClearStepHandlers();
        };
        var group = new TweenGroup().AppendInterval(0.5f).Append(tween);
        group.Rewind();
        group.Play();
        Run(1);
        Assert.Equal(125, _value);
    }

    [Fact]
    public async Task CancellingAWaitKillsTheTweenQuietly()
    {
        using var source = new CancellationTokenSource();
        var tween = To(1, 1);
        tween.Play();
        var wait = tween.WaitAsync(source.Token);
        source.Cancel();
        await wait;
        Assert.True(tween.IsKilled);
        Assert.False(tween.IsComplete);
    }

    [Fact]
    public void DiesWithItsTarget()
    {
        var target = new SceneObject("Target");
        var tween = target.Transform.MoveTo(Vector3.One, 1);
        tween.Play();
        target.DestroyNow();
        Run(0.5f);
        Assert.True(tween.IsKilled);
    }

    [Fact]
    public void EveryEaseLeadsFromStartToEnd()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Easing.At(ease, 0), 0.001f);
            Assert.Equal(1, Easing.At(ease, 1), 0.001f);
        }
        Assert.True(Easing.At(Ease.OutBack, 0.7f) > 1);
        Assert.True(Easing.At(Ease.InCubic, 0.5f) < 0.2f);
        Assert.Equal(0.5f, Easing.At(Ease.InOutSine, 0.5f), 0.001f);
    }

    private static void Run(float seconds)
    {
        for (var step = 0; step < seconds * 8; step++)
            FrameLoop.Step(0.125f);
    }

    private FloatTween To(float end, float seconds) => new FloatTween(() => _value, value => _value = value, end, seconds).With(Ease.Linear);
}
