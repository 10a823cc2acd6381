using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The effect of a colour bomb at work.</summary>
public abstract class NodeBombActivationEffect : IEffect
{
    [Authored] private TimelinePlayer _playableDirector = null!;

    public TimelinePlayer PlayableDirector => _playableDirector;

    public bool IsPlayableDirectorPlaying() => _playableDirector.IsPlaying;

    public abstract void PlayFinish();

    public abstract void PlayFirstActivation();

    public abstract void PlaySecondActivation();
}
