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
        Playing += ReadStart;
    }

    public Func<T> Getter { get; set; }

    public Action<T> Setter { get; set; }

    public T StartValue { get; set; }

    public T EndValue { get; set; }

    /// <summary>What the tween adds to the start over its run.</summary>
    public T ChangeValue { get; set; }

    protected abstract T Subtract(T from, T value);

    protected abstract T Along(T start, T change, float share);

    protected sealed override void Apply(float seconds)
    {
        if (!_hasStart)
            ReadStart();
        var share = Duration <= 0 ? 1 : seconds / Duration;
        Setter(Along(StartValue, ChangeValue, Eased(share)));
    }

    protected sealed override void Restart()
    {
        if (_hasStart)
            Setter(StartValue);
    }

    private void ReadStart()
    {
        if (_hasStart)
            return;
        _hasStart = true;
        StartValue = Getter();
        ChangeValue = Subtract(EndValue, StartValue);
    }
}
