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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DiesWithItsTarget(bool jumps)
    {
        var target = new SceneObject("Target");
        var tween = jumps ? target.Transform.JumpTo(Vector3.One, 1, 1) : target.Transform.MoveTo(Vector3.One, 1);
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

    [Fact]
    public void APausedDelayGoesOnWhereItWas()
    {
        var tween = To(1, 1);
        tween.Delay = 1;
        tween.Play();
        Run(0.75f);
        tween.Pause();
        Run(1);
        tween.Play();
        Run(0.75f);
        Assert.Equal(0.5f, _value);
    }

    [Fact]
    public void ACallbackMayEndItsGroup()
    {
        var jumping = new TweenGroup();
        jumping.AppendCallback(() => { _calls.Add("jump"); jumping.Complete(); }).Append(To(5, 1));
        var killed = new TweenGroup();
        killed.AppendCallback(killed.Kill).AppendCallback(() => _calls.Add("never"));
        killed.Completed += () => _calls.Add("never");
        jumping.Play();
        killed.Complete();
        Run(0.125f);
        Assert.Equal(5, _value);
        Assert.Equal(["jump"], _calls);
    }

    [Fact]
    public void EndlessTweensEndWithTheirLoopAndGoWithTheirOwner()
    {
        var endless = To(1, 1);
        endless.Loops = int.MaxValue;
        endless.Play();
        Run(1.5f);
        endless.Complete();
        Assert.Equal(1, _value);

        var hint = To(5, 1);
        hint.Owner = "hint";
        hint.Play();
        Tween.KillAll("hi" + "nt".ToLowerInvariant());
        Assert.True(hint.IsKilled);
    }

    [Fact]
    public void AFailingTweenDropsOutAlone()
    {
        var failing = new FloatTween(() => 0, _ => throw new InvalidOperationException("no such place"), 1, 1);
        failing.Play();
        To(1, 1).Play();
        using var log = new LogLines();
        Run(1);
        Assert.Equal(["no such place"], log.Lines);
        Assert.Equal(1, _value);
    }

    [Fact]
    public void PathsRunEvenlyThroughTheirWaypoints()
    {
        var target = new SceneObject("Target").Transform;
        Vector3[] corners = [new(30, 0, 0), new(30, 10, 0)];
        var path = new PathTween(() => target.Position, value => target.Position = value, corners, 1) { Target = target, Facing = PathFacing.Flat };
        path.WaypointReached += waypoint => _calls.Add(FormattableString.Invariant($"{waypoint} at {target.Position}"));
        path.Play();
        Run(0.5f);
        Assert.Equal((new Vector3(20, 0, 0), 0), (target.Position, target.Angle));
        Run(0.5f);
        Assert.Equal(["0 at <5, 0, 0>", "1 at <30, 0, 0>", "2 at <30, 10, 0>"], _calls);
        Assert.Equal(90, target.Angle, 0.01f);

        var curve = new PathTween(() => Vector3.Zero, value => target.Position = value, corners, 1, PathKind.CatmullRom);
        curve.GoTo(0.9);
        Assert.True(target.Position.X > 30, "a smooth path swings out at a corner");
    }

    [Fact]
    public void WhatIsShakenOrPunchedComesBackToRest()
    {
        foreach (var create in (Func<Func<Vector3>, Action<Vector3>, Tween>[])[
            (getter, setter) => new ShakeTween(getter, setter, new Vector3(10, 0, 0), 1),
            (getter, setter) => new PunchTween(getter, setter, new Vector3(10, 0, 0), 1)])
        {
            var place = Vector3.One;
            var furthest = 0f;
            var tween = create(() => place, value => place = value);
            tween.Updated += () => furthest = Math.Max(furthest, MathF.Abs(place.X - 1));
            tween.Play();
            for (var frame = 0; frame < 64; frame++)
                FrameLoop.Step(1 / 64f);
            Assert.Equal(1, place.X, 0.001f);
            Assert.Equal((1, 1), (place.Y, place.Z));
            Assert.InRange(furthest, 4, 10);
        }
    }

    /// <summary>The world's rotation of a child, whatever its parent is turned by.</summary>
    [Theory]
    [InlineData(RotateMode.Fast, 0, 0, -60)]
    [InlineData(RotateMode.FastBeyond360, 0, 0, 300)]
    [InlineData(RotateMode.WorldAxisAdd, 0, 90, 0)]
    [InlineData(RotateMode.LocalAxisAdd, 0, 90, 0)]
    public void TurnsInTheWorld(RotateMode mode, float x, float y, float z)
    {
        var parent = new SceneObject("Parent");
        parent.Transform.LocalRotation = new Vector3(0, 0, 40);
        var child = new SceneObject("Child", parent).Transform;
        child.Rotation = new Vector3(0, 0, 90);
        Assert.Equal(50, child.LocalRotation.Z, 0.01f);

        child.RotateTo(new Vector3(x, y, z), 1, mode).With(Ease.Linear).Play();
        Run(1);
        // Where a drawing's right side points in the end.
        var right = Vector3.TransformNormal(Vector3.UnitX, child.World);
        var expected = mode switch
        {
            RotateMode.WorldAxisAdd => Vector3.UnitY,
            RotateMode.LocalAxisAdd => -Vector3.UnitZ,
            _ => new Vector3(0.5f, -0.866f, 0),
        };
        Assert.True(Vector3.Distance(expected, right) < 0.01f, $"{right}");
    }

    [Fact]
    public void LooksAtAPlace()
    {
        var target = new SceneObject("Target").Transform;
        foreach (var place in (Vector3[])[new(5, 0, 0), new(0, 5, 0), new(-1, 2, 3)])
        {
            target.LookAt(place, 1).Play();
            Run(1);
            var ahead = Vector3.TransformNormal(Vector3.UnitZ, target.World);
            Assert.True(Vector3.Distance(Vector3.Normalize(place), ahead) < 0.01f, $"{place}: {ahead}");
        }
    }

    [Fact]
    public void WhatBeginsAfterALongWaitBeginsAtItsStart()
    {
        PlayInNextFrame().Forget();
        FrameLoop.Step(0.2f);
        Assert.InRange(_value, 0, 0.05f);
        FrameLoop.Step(0.2f);
        Assert.InRange(_value, 0.2f, 0.25f);

        async ValueTask PlayInNextFrame()
        {
            await Wait.NextUpdate();
            To(1, 1).Play();
        }
    }

    /// <summary>What pops up would be seen at its full size for a frame.</summary>
    [Fact]
    public void WhatBeginsAfterTheOthersHaveMovedIsDrawnInItsFirstPose()
    {
        _value = 1;
        PlayAtFrameEnd().Forget();
        FrameLoop.Step(1 / 60f);
        Assert.Equal(0, _value);

        async ValueTask PlayAtFrameEnd()
        {
            await Wait.FrameEnd();
            var growing = To(1, 1);
            growing.Lead(0, 1);
            new TweenGroup().Append(growing).Play();
        }
    }

    [Fact]
    public void AClipGoesOnFromWhereItFindsAThing()
    {
        var lamp = new SceneObject("Lamp");
        lamp.Transform.LocalRotation = new Vector3(0, 0, 50);
        var aim = new AnimationClip { Tracks = [new ClipTrack { Member = "Transform.LocalRotation", Keys = [new(), new() { At = 1, Value = "0 0 -10", Ease = Ease.Linear }] }] };
        var player = lamp.AddComponent<TimelinePlayer>();
        player.Play(new Timeline { Entries = [new ClipEntry { Clip = aim }] });
        Assert.Equal(50, lamp.Transform.LocalRotation.Z);
        player.Evaluate(0.5f);
        Assert.Equal(20, lamp.Transform.LocalRotation.Z, 0.01f);
    }

    private static void Run(float seconds)
    {
        for (var step = 0; step < seconds * 8; step++)
            FrameLoop.Step(0.125f);
    }

    private FloatTween To(float end, float seconds) => new FloatTween(() => _value, value => _value = value, end, seconds).With(Ease.Linear);
}
