using Engine.Reactive;
using R3;

namespace Engine.Tests;

public class ReactiveTests
{
    private readonly List<string> _calls = [];

    public ReactiveTests() => RunOnce.Run();

    [Fact]
    public void APropertyTellsItsValueAtOnceAndThenOnlyChanges()
    {
        var coins = new ReactiveProperty<int>(5);
        ReadOnlyReactiveProperty<int> mirror = coins;
        mirror.Subscribe(value => _calls.Add($"{value}"));
        mirror.Skip(1).Subscribe(value => _calls.Add($"changed to {value}"));
        Assert.Equal(["5"], _calls);

        coins.Value = 5;
        coins.Value = 6;
        Assert.Equal(["5", "6", "changed to 6"], _calls);

        coins.OnNext(6);
        Assert.Equal(["6", "changed to 6"], _calls[^2..]);
        Assert.Equal(5, _calls.Count);
    }

    [Fact]
    public void HandlersMayLeaveAndJoinWhileTheyRun()
    {
        var coins = new ReactiveProperty<int>(0);
        IDisposable? first = null;
        first = coins.Skip(1).Subscribe(value =>
        {
            _calls.Add($"first {value}");
            first!.Dispose();
            coins.Subscribe(late => _calls.Add($"late {late}"));
        });
        coins.Skip(1).Subscribe(value => _calls.Add($"second {value}"));

        coins.Value = 1;
        coins.Value = 2;

        Assert.Equal(["first 1", "late 1", "second 1", "second 2", "late 2"], _calls);
    }

    [Fact]
    public void AValueSetByAHandlerOvertakesTheOneBeforeIt()
    {
        var coins = new ReactiveProperty<int>(0);
        coins.Where(value => value == 1).Subscribe(_ => coins.Value = 2);
        coins.Skip(1).Subscribe(value => _calls.Add($"told {value}, is {coins.CurrentValue}"));

        coins.Value = 1;

        Assert.Equal(["told 2, is 2", "told 1, is 2"], _calls);
    }

    [Fact]
    public void AnErrorInAHandlerIsLoggedAndStopsNobody()
    {
        using var log = new LogLines();
        var coins = new ReactiveProperty<int>(0);
        coins.Skip(1).Subscribe(value => throw new InvalidOperationException($"broke at {value}"));
        coins.Skip(1).Subscribe(value => _calls.Add($"{value}"));

        coins.Value = 1;
        coins.Value = 2;

        Assert.Equal(["1", "2"], _calls);
        Assert.Equal(["broke at 1", "broke at 2"], log.Lines);
    }

    [Fact]
    public void ACollectionTellsOfEachItemUntilItIsDisposed()
    {
        var views = new ReactiveCollection<string> { "a", "b" };
        views.Added.Subscribe(item => _calls.Add($"+{item.Value} at {item.Index}"), _ => _calls.Add("end"));
        views.Removed.Subscribe(item => _calls.Add($"-{item.Value} at {item.Index}"));

        views.Insert(1, "c");
        views.Remove("a");
        views[0] = "d";
        views.Clear();
        views.Dispose();
        views.Add("e");

        Assert.Equal(["+c at 1", "-a at 0", "-c at 0", "+d at 0", "-b at 1", "-d at 0", "end"], _calls);
    }

    [Fact]
    public void WatchesAPlainValueOnceAFrameUntilItsOwnerIsDestroyed()
    {
        var lamp = new SceneObject("dark");
        var owner = new SceneObject("owner");
        lamp.Watch(watched => watched.Name).Subscribe(name => _calls.Add(name), _ => _calls.Add("end"));
        lamp.Watch(watched => watched.Name).Subscribe(name => _calls.Add($"owner's {name}")).AddTo(owner);
        Assert.Equal(["dark", "owner's dark"], _calls);

        lamp.Name = "dim";
        lamp.Name = "bright";
        FrameLoop.Step(1 / 60f);
        owner.DestroyNow();
        lamp.Name = "off";
        FrameLoop.Step(1 / 60f);
        FrameLoop.Step(1 / 60f);
        Assert.Equal(["bright", "owner's bright", "off"], _calls[2..]);

        lamp.DestroyNow();
        FrameLoop.Step(1 / 60f);
        Assert.Equal("end", _calls[^1]);
    }

    [Fact]
    public void IntervalsFollowTheirClock()
    {
        GameTime.Scale = 0.5f;
        Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => _calls.Add("scaled"));
        Observable.Interval(TimeSpan.FromSeconds(1), ClockTimeProvider.Unscaled).Subscribe(_ => _calls.Add("unscaled"));
        Observable.TimerFrame(2).Subscribe(_ => _calls.Add($"frame {GameTime.Frame}"));

        for (var i = 0; i < 17; i++)
            FrameLoop.Step(0.125f);

        Assert.Equal(["frame 2", "unscaled", "scaled", "unscaled"], _calls);
    }
}
