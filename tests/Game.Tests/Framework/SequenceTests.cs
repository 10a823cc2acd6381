using Orvat.Framework.Core;

namespace Game.Tests.Framework;

public sealed class SequenceTests
{
    private readonly List<string> _events = [];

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
}
