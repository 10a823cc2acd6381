namespace Engine.Animation;

/// <summary>Tweens, pauses and callbacks on one time line, played as one tween.</summary>
public sealed class TweenGroup : Tween
{
    private readonly List<Member> _members = [];
    private double _lastStart;
    private double _reached = -1;

    public IEnumerable<Tween> Members => _members.Where(member => member.Tween is not null).Select(member => member.Tween!);

    protected override Ease UsualEase => Ease.Linear;

    /// <summary>Places a tween at a time; its own delay shifts only itself.</summary>
    public TweenGroup Insert(double at, Tween tween)
    {
        Add(new Member(at + tween.Delay, tween, null));
        var length = double.IsInfinity(tween.TotalDuration) ? 0 : tween.TotalDuration;
        Duration = Math.Max(Duration, (float)(at + tween.Delay + length));
        _lastStart = at;
        return this;
    }

    public TweenGroup Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Starts a tween together with the one that was added last.</summary>
    public TweenGroup Join(Tween tween) => Insert(_lastStart, tween);

    public TweenGroup AppendInterval(float seconds)
    {
        _lastStart = Duration;
        Duration += seconds;
        return this;
    }

    public TweenGroup InsertCallback(double at, Action callback)
    {
        Add(new Member(at, null, callback));
        Duration = Math.Max(Duration, (float)at);
        return this;
    }

    public TweenGroup AppendCallback(Action callback) => InsertCallback(Duration, callback);

    protected override void Apply(float seconds)
    {
        var time = (double)Eased(Duration <= 0 ? 1 : seconds / Duration) * Duration;
        if (time < _reached)
            GoBack(time);
        _reached = time;
        // A callback may end the group.
        for (var i = 0; i < _members.Count && _members[i].Start <= time && !IsKilled; i++)
        {
            var member = _members[i];
            if (member.Tween is { } tween)
                Move(tween, time - member.Start);
            else if (!member.WasCalled)
                Call(member);
        }
    }

    protected override void Restart() => GoBack(-1);

    private protected override void OnPaused()
    {
        foreach (var member in _members)
            member.Tween?.Pause();
    }

    private protected override void OnKilled()
    {
        foreach (var member in _members)
            member.Tween?.Kill();
    }

    private static void Call(Member member)
    {
        member.WasCalled = true;
        member.Callback!();
    }

    /// <summary>A member that fails drops out; the others go on.</summary>
    private static void Move(Tween tween, double position)
    {
        if (tween.IsComplete)
            return;
        try
        {
            tween.SeekAsMember(position);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            tween.Kill();
        }
    }

    /// <summary>Undoes from the last member to the first, so that each leaves what it found when it began.</summary>
    private void GoBack(double time)
    {
        for (var i = _members.Count - 1; i >= 0; i--)
        {
            var member = _members[i];
            if (member.Start > _reached)
                continue;
            if (member.Start >= time)
            {
                member.WasCalled = false;
                member.Tween?.RewindAsMember();
            }
            else
            {
                member.Tween?.ReopenAsMember();
            }
        }
        _reached = time;
    }

    private void Add(Member member)
    {
        var place = _members.FindLastIndex(other => other.Start <= member.Start) + 1;
        _members.Insert(place, member);
    }

    private sealed class Member(double start, Tween? tween, Action? callback)
    {
        public double Start => start;

        public Tween? Tween => tween;

        public Action? Callback => callback;

        public bool WasCalled { get; set; }
    }
}
