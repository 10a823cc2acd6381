using NSubstitute;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class QueuedExplodersTests
{
    private readonly IMatch3Module _match3 = Substitute.For<IMatch3Module>();
    private readonly List<string> _told = [];
    private readonly QueuedExplodersSystem _queue;

    public QueuedExplodersTests()
    {
        _queue = new QueuedExplodersSystem(_match3);
        _queue.Initialize();
        BeginSession();
    }

    [Fact]
    public void EachWaitsForTheOneBefore()
    {
        var (first, second, third) = (Enqueue("first"), Enqueue("second"), Enqueue("third"));
        Assert.Equal(["first"], _told);
        first.End.SetResult();
        second.End.SetException(new InvalidOperationException("broken on purpose"));
        Assert.Equal(["first", "first is over", "second", "second is over", "third"], _told);
        third.End.SetResult();
        Enqueue("fourth");
        Assert.Equal("fourth", _told[^1]);
    }

    [Fact]
    public void TheEndOfTheLevelDropsWhatIsLeft()
    {
        var first = Enqueue("first");
        Enqueue("second");
        _match3.OnSessionEnd += Raise.Event<Action>();
        Assert.True(first.Token.IsCancellationRequested);
        BeginSession();
        Enqueue("next level");
        first.End.SetCanceled();
        Assert.Equal(["first", "next level"], _told);
    }

    private void BeginSession() => _match3.OnSessionStart += Raise.Event<Action<ILevelSession>>(Substitute.For<ILevelSession>());

    private Exploder Enqueue(string name)
    {
        var exploder = new Exploder(() => _told.Add(name));
        _queue.EnqueueExploder(exploder, () => _told.Add($"{name} is over"));
        return exploder;
    }

    private sealed class Exploder(Action onStart) : IQueuedExploder
    {
        public IExploder? ParentExploder => null;

        public TaskCompletionSource End { get; } = new();

        public CancellationToken Token { get; private set; }

        public async ValueTask ExplodeAsync(CancellationToken ct)
        {
            Token = ct;
            onStart();
            await End.Task;
        }
    }
}
