using Engine.Animation;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.OrvatTween.Impl.Sound;

/// <summary>Plays a sound at a moment of an animation.</summary>
public sealed class SoundTweenData : ITweenData
{
    /// <summary>When the sound comes, despite its name.</summary>
    [Authored] private IValueReference<IDelayData> _durationData = new DelayData();
    [Authored] private ISoundData? _soundData = null;

    /// <summary>Without it the sound follows the entry before. A shared delay goes into <c>_durationData</c> by its id instead.</summary>
    public Moment? At
    {
        get => _durationData as Moment;
        set => _durationData = value as IValueReference<IDelayData> ?? new DelayData();
    }

    public bool IsDependent => _durationData.Value.IsDependent;

    public ITween CreateTween(Transform target) => new SoundTween(_soundData, _durationData.Value);

    public Tween CreateLibraryTween(Transform target, float rootDuration)
    {
        var step = new TweenGroup();
        var delay = _durationData.Value.GetValue(rootDuration);
        if (delay > 0)
            step.AppendInterval(delay);
        step.AppendCallback(() => Play(step));
        step.AppendInterval(GameTime.FixedStep);
        return step;
    }

    /// <summary>An animation that only jumps to its end makes no noise.</summary>
    private void Play(Tween step)
    {
        if (step.Owner is not SequenceWrapper { State: not TweenState.Playing })
            OrvatFramework.Resolve<ISound>()?.PlaySound(_soundData);
    }
}
