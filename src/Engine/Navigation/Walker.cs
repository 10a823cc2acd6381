namespace Engine.Navigation;

/// <summary>Walks over the <see cref="Ground"/> to wherever it is sent. Ways up the picture lead into the distance, so they look shorter than they are.</summary>
public sealed class Walker : Component
{
    private readonly List<Vector2> _way = [];
    private int _next;
    private float _pace;

    /// <summary>Units a second, on ways across the picture.</summary>
    [Authored]
    public float Speed { get; set; } = 1;

    /// <summary>How much of its speed it takes now.</summary>
    public float Effort { get; set; } = 1;

    /// <summary>By how much the speed changes in a second.</summary>
    [Authored]
    public float Acceleration { get; set; } = 3;

    /// <summary>What a way into the distance shows of its length.</summary>
    [Authored]
    public float Foreshortening { get; set; } = 0.6f;

    /// <summary>It keeps its way and goes on later.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Units a second on the picture.</summary>
    public Vector2 Velocity { get; private set; }

    public bool IsThere => _next >= _way.Count;

    /// <summary>Units left to go, on ways across the picture.</summary>
    public float Rest => IsThere ? 0 : MeasureWay();

    private Vector2 Place
    {
        get => new(Transform.Position.X, Transform.Position.Y);
        set => Transform.Position = new Vector3(value, Transform.Position.Z);
    }

    /// <summary>Leaves for a place. Where no way leads it stays, and is there.</summary>
    public bool GoTo(Vector2 target)
    {
        Forget();
        return GoOnTo(target);
    }

    /// <summary>Passes where it is going now, and does not stop there.</summary>
    public bool GoOnTo(Vector2 target) => Ground.TryFindWay(IsThere ? Place : _way[^1], target, _way);

    public void Stop()
    {
        Forget();
        Velocity = Vector2.Zero;
        _pace = 0;
    }

    /// <summary>Covers at once what of its way leads to a view, and stands at its edge. Inside it stays where it is.</summary>
    public void SkipTo(Rect view)
    {
        const float stride = 0.1f;
        var place = Place;
        while (!IsThere && !view.Contains(place))
        {
            Place = place;
            var left = _way[_next] - place;
            if (left.Length() > stride)
                place += left * (stride / left.Length());
            else
                place = _way[_next++];
        }
        if (IsThere)
            Place = place;
    }

    protected override void OnUpdate()
    {
        if (IsPaused || IsThere)
        {
            Velocity = Vector2.Zero;
            _pace = 0;
            return;
        }
        var seconds = GameTime.Delta;
        // Slow enough to stop at the end.
        var left = MeasureWay();
        _pace = Math.Min(Math.Min(Speed * Effort, _pace + Acceleration * seconds), MathF.Sqrt(2 * Acceleration * left) + 0.05f);
        var step = _pace * seconds;
        var place = Place;
        var before = place;
        while (!IsThere)
        {
            var length = Measure(_way[_next] - place);
            if (length > step)
            {
                place += (_way[_next] - place) * (step / length);
                break;
            }
            step -= length;
            place = _way[_next++];
        }
        Place = place;
        if (seconds > 0)
            Velocity = (place - before) / seconds;
    }

    private float MeasureWay()
    {
        var length = Measure(_way[_next] - Place);
        for (var i = _next + 1; i < _way.Count; i++)
            length += Measure(_way[i] - _way[i - 1]);
        return length;
    }

    private float Measure(Vector2 way) => new Vector2(way.X, way.Y / Foreshortening).Length();

    private void Forget()
    {
        _way.Clear();
        _next = 0;
    }
}
