/*
 * Drives one skeleton through the life of a bonus. Start takes it from the holder and loops the
 * idle animation, other animations play over that, and End resets it and lets it go. Before Start
 * and after End there is no skeleton, so playing and changing the speed do nothing.
 */
using Engine.Animation;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The figure of a bonus: it idles, and plays other animations in between. Without a skeleton nothing happens.</summary>
internal sealed class BonusFigure(ISkeletonHolder? holder, string idleAnimation)
{
    private Skeleton? _skeleton;
    private TrackEntry? _hit;

    public void Start()
    {
        if (holder is null)
            return;
        _skeleton = holder.Skeleton;
        _skeleton.Speed = 1;
        _skeleton.ResetPose();
        // Paired with the removal in End; a second Start without an End would handle each
        // completion twice.
        _skeleton.Completed += OnCompleted;
        Play(idleAnimation, isLooped: true);
    }

    public void PlayOnce(string animation) => Play(animation, isLooped: false);

    /// <summary>The figure stays in the last pose until something else is played.</summary>
    public void PlayHit(string animation)
    {
        if (PlayEntry(animation, isLooped: false) is { } entry)
            _hit = entry;
    }

    public void SetSpeed(float speed)
    {
        if (_skeleton is not null)
            _skeleton.Speed = speed;
    }

    public void Hide() => (holder as Component)?.SceneObject.SetActive(false, "the bonus explodes");

    public void End()
    {
        if (_skeleton is null)
            return;
        _skeleton.Completed -= OnCompleted;
        (holder as Component)?.SceneObject.SetActive(true);
        _skeleton.Speed = 1;
        _skeleton.ClearAll();
        _skeleton.ResetPose();
        _skeleton = null;
        _hit = null;
    }

    private void Play(string animation, bool isLooped) => PlayEntry(animation, isLooped);

    private TrackEntry? PlayEntry(string animation, bool isLooped) => animation.Length == 0 ? null : _skeleton?.Play(animation, isLooped);

    private void OnCompleted(TrackEntry entry)
    {
        // A finished hit only clears its mark, which keeps the last pose. Another one-off
        // animation brings the idle back unless a hit is marked.
        if (entry == _hit)
            _hit = null;
        else if (!entry.IsLooped && _hit is null)
            Play(idleAnimation, isLooped: true);
    }
}
