using Engine.Animation;
using Orvat.Framework;
using Orvat.Framework.Core;

namespace Game.Tests.Framework;

public sealed class SequenceTests : IDisposable
{
    private readonly List<string> _events = [];
    private readonly LogLines _log = new();

    public void Dispose() => _log.Dispose();

    [Fact]
    public void ASequenceWaitsForEachStep()
    {
        var slow = Step("slow", isSlow: true);
        var sequence = new Sequence();
        sequence.OnElementComplete += _ => _events.Add("end");
        sequence.Add(Step("first"));
        sequence.Add(slow);
        sequence.Add(Step("last"));

        sequence.Execute();
        Assert.Equal(["first begins", "first ends", "slow begins"], _events);
        slow.Finish();
        Assert.Equal(["slow ends", "last begins", "last ends", "end"], _events[3..]);

        sequence.Execute();
        Assert.Equal("end", _events[^1]);
        Assert.Equal(8, _events.Count);
    }

    [Fact]
    public void ParallelStepsEndWithTheLast()
    {
        var slow = Step("slow", isSlow: true);
        var group = new Orvat.Framework.Core.Parallel();
        group.OnElementComplete += _ => _events.Add("end");
        group.Add(slow);
        group.Add(Step("quick"));

        group.Execute();
        Assert.Equal(["slow begins", "quick begins", "quick ends"], _events);
        slow.Finish();
        Assert.Equal("end", _events[^1]);
    }

    [Theory]
    [InlineData("open", false)]
    [InlineData("push", true)]
    public void AnAnimationIsCompleteWhenItsStateIsOver(string command, bool isTrigger)
    {
        using var content = new TestContent(
            ("opening.xml", "<AnimationClip length=\"1\"/>"),
            ("door.xml", """
                <StateMachine>
                  <states><Item name="closed"/><Item name="open" clip="opening"/></states>
                  <transitions><Item from="closed" to="open"><conditions><Item parameter="push"/></conditions></Item></transitions>
                </StateMachine>
                """),
            ("house.xml", "<Object><Animator machine=\"door\"/></Object>"));
        var animator = Assets.Load<Animator>("house")!.Create();

        new AnimationTask(animator, command, isTrigger, () => _events.Add("begins"), () => _events.Add("ends")).Execute();
        for (var frame = 0; frame < 3; frame++)
            FrameLoop.Step(0.3f);
        Assert.Equal(["begins"], _events);
        for (var frame = 0; frame < 3; frame++)
            FrameLoop.Step(0.3f);
        Assert.Equal(["begins", "ends"], _events);
    }

    [Fact]
    public void AuthoredActionsRunOneAfterTheOtherEvenNested()
    {
        var steps = Read("<Noted name=\"a\"/> <Steps><_sequence><Noted name=\"b\"/></_sequence></Steps> <Noted name=\"c\"/>");

        Assert.Same(steps, steps.OnComplete(() => _events.Add("lost")).OnComplete(() => _events.Add("end")));
        steps.Execute();
        Assert.Equal(["a", "b", "c", "end"], _events);
        Assert.Empty(_log.Lines);

        steps.Execute();
        Assert.Equal(["a", "b", "c"], _events[4..]);
        Assert.Equal(["Complete handler is null"], _log.Lines);
    }

    [Fact]
    public void AStoppedSequenceStandsUntilItIsReset()
    {
        var steps = Read("<Noted name=\"slow\" isSlow=\"true\"/> <Noted name=\"next\"/>");
        var slow = (Noted)steps.Sequence[0];
        steps.OnComplete(() => _events.Add("end")).Execute();
        Assert.Same(slow, steps.CurrentExecutingAction);

        steps.Stop();
        slow.Finish();
        steps.Execute();
        Assert.Equal(["slow"], _events);
        Assert.Contains("already running", Assert.Single(_log.Lines));

        steps.Init();
        steps.OnComplete(() => _events.Add("end")).Execute();
        slow.Finish();
        Assert.Equal(["slow", "slow", "next", "end"], _events);
    }

    private Steps Read(string actions)
    {
        using var content = new TestContent(("plan.xml", $"<Plan><steps><_sequence>{actions}</_sequence></steps></Plan>"));
        Noted.Events = _events;
        return Assets.Load<Plan>("plan")!.Steps;
    }

    private SlowTask Step(string name, bool isSlow = false) =>
        new(isSlow, () => _events.Add($"{name} begins"), () => _events.Add($"{name} ends"));

    private sealed class SlowTask(bool isSlow, Action onStart, Action onComplete) : ActionTask(onStart, onComplete)
    {
        public override void Execute()
        {
            InvokeStart();
            if (!isSlow)
                Finish();
        }

        public void Finish() => InvokeComplete();
    }

    public sealed class Plan : DataAsset
    {
        public Steps Steps { get; set; } = new();
    }

    public sealed class Steps : ActionSequence<IAction>;

    public sealed class Noted : IAction
    {
        private Action? _completeHandler;

        public static List<string> Events { get; set; } = [];

        public string Name { get; set; } = "";

        public bool IsSlow { get; set; }

        public IAction OnComplete(Action completeHandler)
        {
            _completeHandler = completeHandler;
            return this;
        }

        public void Execute()
        {
            Events.Add(Name);
            if (!IsSlow)
                Finish();
        }

        public void Finish() => _completeHandler?.Invoke();
    }
}
