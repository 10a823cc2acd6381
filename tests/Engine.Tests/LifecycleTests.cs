namespace Engine.Tests;

public class LifecycleTests
{
    public LifecycleTests() => RunOnce.Run();

    [Fact]
    public void WakesWhenFirstActiveAndStartsOnTheNextFrame()
    {
        var parent = new SceneObject("Parent");
        parent.SetActive(false);
        var child = new SceneObject("Child", parent);
        var recorder = child.AddComponent<Recorder>();
        Assert.Empty(recorder.Calls);

        parent.SetActive(true);
        Assert.Equal(["wake", "enable"], recorder.Calls);

        FrameLoop.Step(1 / 60f);
        Assert.Equal(["wake", "enable", "start", "step", "step", "update", "late"], recorder.Calls);

        recorder.Calls.Clear();
        parent.Destroy();
        Assert.True(child.Exists());
        FrameLoop.Step(0);
        Assert.False(recorder.Exists());
        Assert.Equal(["update", "late", "disable", "destroy"], recorder.Calls);
        Assert.Contains("Parent/Child", Assert.Throws<DestroyedException>(() => recorder.Transform).Message);
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(-1, 1, 0)]
    [InlineData(1, -1, 0)]
    [InlineData(-1, 1, 30)]
    [InlineData(1, -2, 30)]
    [InlineData(-2, -1, 30)]
    public void WhoeverMovesToAnotherParentLooksTheSameThere(float from, float to, float angle)
    {
        var moved = new SceneObject("Moved", new SceneObject("From") { Transform = { LocalScale = new Vector3(from, MathF.Abs(from), 1), LocalRotation = new Vector3(0, 0, 20) } });
        moved.Transform.LocalRotation = new Vector3(0, 0, angle);
        var (right, up) = (moved.Transform.LocalToWorld(Vector3.UnitX), moved.Transform.LocalToWorld(Vector3.UnitY));
        moved.SetParent(new SceneObject("To") { Transform = { LocalScale = new Vector3(to, MathF.Abs(to), 1), LocalRotation = new Vector3(0, 0, 50) } });
        Assert.Equal(0, Vector3.Distance(right, moved.Transform.LocalToWorld(Vector3.UnitX)), 0.001f);
        Assert.Equal(0, Vector3.Distance(up, moved.Transform.LocalToWorld(Vector3.UnitY)), 0.001f);
    }

    [Theory]
    [InlineData(FramePhase.FixedStep, "step")]
    [InlineData(FramePhase.Update, "update")]
    public void WhoeverIsMadeWithinAPhaseStartsBeforeTheyTakePartInIt(FramePhase phase, string part)
    {
        Recorder? recorder = null;
        using var making = FrameLoop.Subscribe(phase, () => recorder ??= new SceneObject("Late").AddComponent<Recorder>(), order: -1);
        FrameLoop.Step(1 / 60f);
        Assert.Equal(["wake", "enable", "start", part], recorder!.Calls.Take(4));
    }

    [Fact]
    public void AnObjectThatLeavesWhileItWakesKeepsNobodyAsleep()
    {
        var parent = new SceneObject("Parent");
        parent.SetActive(false);
        var leaver = new SceneObject("Leaver", parent).AddComponent<Leaver>();
        var recorder = new SceneObject("Next", parent).AddComponent<Recorder>();

        parent.SetActive(true);

        Assert.Null(leaver.SceneObject.Parent);
        Assert.Equal(["wake", "enable"], recorder.Calls);
    }

    private sealed class Leaver : Component
    {
        protected override void OnWake() => SceneObject.KeepAcrossScenes();
    }

    private sealed class Recorder : Component
    {
        public List<string> Calls { get; } = [];

        protected override void OnWake() => Calls.Add("wake");

        protected override void OnEnable() => Calls.Add("enable");

        protected override void OnStart() => Calls.Add("start");

        protected override void OnFixedStep() => Calls.Add("step");

        protected override void OnUpdate() => Calls.Add("update");

        protected override void OnLateUpdate() => Calls.Add("late");

        protected override void OnDisable() => Calls.Add("disable");

        protected override void OnDestroy() => Calls.Add("destroy");
    }
}
