namespace Engine.Animation;

/// <summary>Runs timelines on its object, one after the other.</summary>
public sealed class TimelinePlayer : Component
{
    private readonly List<Step> _steps = [];
    private Timeline? _bound;

    /// <summary>Raised when a run is over or was stopped.</summary>
    public event Action<TimelinePlayer>? Stopped;

    [Authored]
    public Timeline? Timeline { get; set; }

    [Authored]
    public bool PlaysOnEnable { get; set; }

    [Authored]
    public float Speed { get; set; } = 1;

    [Authored]
    public bool IsUnscaled { get; set; }

    /// <summary>Whether a run begins anew at its end; none where the timeline decides.</summary>
    [Authored]
    public bool? IsLooped { get; set; }

    /// <summary>Objects from elsewhere that a run moves as well: a path that begins with such a name leads to them.</summary>
    public IReadOnlyDictionary<string, SceneObject> Bindings { get; set; } = new Dictionary<string, SceneObject>();

    public bool IsPlaying { get; private set; }

    public float Time { get; private set; }

    public float Duration => Timeline?.Duration ?? 0;

    public void Play(Timeline timeline)
    {
        Timeline = timeline;
        Play();
    }

    /// <summary>Starts from the beginning. Without a timeline the run is over at once.</summary>
    public void Play()
    {
        Time = 0;
        IsPlaying = true;
        Bind();
        if (Timeline is null)
            Stop();
        else
            Evaluate(0);
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        foreach (var step in _steps)
            step.End();
        Stopped?.Invoke(this);
    }

    /// <summary>Shows the moment at a time once, without playing on. At rest it is shown from scratch, and nothing is heard.</summary>
    public void Evaluate(float time)
    {
        if (!IsPlaying || _bound != Timeline)
            Bind();
        Time = time;
        foreach (var step in _steps)
            if (IsPlaying || !step.Entry.IsOncePerRun)
                step.Show(time);
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        var time = Time + (IsUnscaled ? GameTime.Unscaled : GameTime.Scaled).Delta * Speed;
        if (time < Duration)
        {
            Evaluate(time);
            return;
        }
        Evaluate(Duration);
        if ((IsLooped ?? Timeline?.IsLooped ?? false) && Duration > 0)
        {
            Rewind();
            Evaluate(time % Duration);
        }
        else
        {
            Stop();
        }
    }

    private void Bind()
    {
        _bound = Timeline;
        _steps.Clear();
        foreach (var entry in Timeline?.Entries ?? [])
            if (Find(entry.Path) is { } target)
                _steps.Add(new Step(entry, target));
    }

    private SceneObject? Find(string path)
    {
        if (path.Length == 0)
            return SceneObject;
        var parts = path.Split('/', 2);
        if (!Bindings.TryGetValue(parts[0], out var bound) || !bound.Exists())
            return SceneObject.Find(path);
        return parts.Length == 1 ? bound : bound.Find(parts[1]);
    }

    private void Rewind()
    {
        for (var i = 0; i < _steps.Count; i++)
            if (!_steps[i].Entry.IsOncePerRun)
                _steps[i] = new Step(_steps[i].Entry, _steps[i].Target);
    }

    /// <summary>An entry in this run: it begins once, ends once, and shows its last moment before it ends.</summary>
    private sealed class Step(TimelineEntry entry, SceneObject target)
    {
        private readonly TimelineAction _action = entry.Bind(target);
        private bool _hasBegun;
        private bool _hasEnded;

        public TimelineEntry Entry => entry;

        public SceneObject Target => target;

        public void Show(float time)
        {
            if (_hasEnded || time < entry.At)
                return;
            if (!_hasBegun)
            {
                _hasBegun = true;
                _action.Begin();
            }
            _action.Apply(Math.Min(time - entry.At, entry.Duration));
            if (time >= entry.At + entry.Duration)
                End();
        }

        public void End()
        {
            if (!_hasBegun || _hasEnded)
                return;
            _hasEnded = true;
            _action.End();
        }
    }
}
