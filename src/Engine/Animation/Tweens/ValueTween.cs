namespace Engine.Animation;

/// <summary>
/// Leads a property to a value. The start is read from the property when the tween begins to move;
/// until then, and in <see cref="Tween.Playing"/>, start and end may be rewritten.
/// </summary>
public abstract class ValueTween<T> : Tween where T : struct
{
    private bool _hasStart;

    protected ValueTween(Func<T> getter, Action<T> setter, T end, float seconds)
    {
        Getter = getter;
        Setter = setter;
        EndValue = end;
        Duration = seconds;
    }

    public Func<T> Getter { get; set; }

    public Action<T> Setter { get; set; }

    public T StartValue { get; set; }

    public T EndValue { get; set; }

    /// <summary>What the tween adds to the start over its run.</summary>
    public T ChangeValue { get; set; }

    /// <summary><see cref="EndValue"/> is counted from the start.</summary>
    public bool IsRelative { get; set; }

    /// <summary>The property only ever gets whole numbers.</summary>
    public bool IsWhole { get; set; }

    /// <summary>Fixes both ends, whatever the property is when the tween begins.</summary>
    public void Lead(T from, T to)
    {
        _hasStart = true;
        StartValue = from;
        EndValue = to;
        ChangeValue = Difference(from, to);
    }

    /// <summary>What leads from one value to another.</summary>
    protected abstract T Difference(T from, T to);

    /// <summary>The value after a share of the way, which some eases lead below 0 or beyond 1.</summary>
    protected abstract T At(float share);

    protected virtual T Whole(T value) => value;

    protected override void Apply(float seconds)
    {
        if (!_hasStart)
            ReadStart();
        var value = At(Eased(Duration <= 0 ? 1 : seconds / Duration));
        Setter(IsWhole ? Whole(value) : value);
    }

    protected override void Restart()
    {
        if (_hasStart)
            Setter(StartValue);
    }

    private protected sealed override void OnPlaying() => ReadStart();

    private void ReadStart()
    {
        if (_hasStart)
            return;
        _hasStart = true;
        StartValue = Getter();
        ChangeValue = IsRelative ? EndValue : Difference(StartValue, EndValue);
    }
}
