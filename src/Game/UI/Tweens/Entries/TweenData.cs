using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An entry with a duration.</summary>
public abstract class TweenData : ITweenData
{
    [Authored] private IValueReference<IDurationData> _durationData = new DurationData();

    /// <summary>The entry's own duration. One that is shared goes into <c>_durationData</c> by its id instead.</summary>
    public DurationData? Time
    {
        get => _durationData as DurationData;
        set => _durationData = value ?? new DurationData();
    }

    public virtual bool IsDependent => GetDurationData().IsDependent;

    /// <summary>What the entry does, in a word or two.</summary>
    public virtual string Label => "Tween";

    /// <summary>Whether the entry can take part in a sequence on one time line.</summary>
    public virtual bool HasSequenceForm => true;

    public IDurationData GetDurationData() => _durationData.Value;

    public abstract ITween CreateTween(Transform target);

    /// <summary>The entry's tween without its delay.</summary>
    public abstract Tween CreateLibraryTween(Transform target, Duration duration);

    public virtual Tween CreateLibraryTween(Transform target, float rootDuration)
    {
        var duration = GetDurationData().GetValue(rootDuration);
        var tween = CreateLibraryTween(target, duration);
        if (duration.Delay > 0)
            tween.Delay = duration.Delay;
        return tween;
    }
}
