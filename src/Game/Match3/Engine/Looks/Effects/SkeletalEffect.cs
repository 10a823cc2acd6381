/*
 * Plays one named animation and is complete when its track ends. Launch subscribes to the track,
 * and TrackOnComplete or Stop unsubscribes through ForgetTrack, so an ended or stopped effect
 * hears no more of it. Meanwhile the effect can follow SyncContainer.
 */
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect that is one animation of a figure.</summary>
public class SkeletalEffect : IEffect
{
    [Authored] private SkeletonRenderer? _skeletonAnimation = null;
    [Authored] private string _animationName = "";
    [Authored] private bool _isLoop = false;
    [Authored] private bool _isSyncTransform = false;
    private TrackEntry? _track;
    private bool _isComplete;

    /// <summary>What the effect stays with, if it is authored to.</summary>
    public Transform? SyncContainer { get; set; }

    public override void Launch()
    {
        base.Launch();
        _isComplete = false;
        _track = _skeletonAnimation?.Skeleton.Play(_animationName, _isLoop);
        // Without a skeleton or a track no end would ever be reported, so the effect completes at
        // once.
        if (_track is null)
        {
            Complete();
            return;
        }
        _skeletonAnimation!.Skeleton.Advance(0);
        _track.Completed += TrackOnComplete;
    }

    public override bool IsComplete() => _isComplete;

    public override void Stop()
    {
        ForgetTrack();
        base.Stop();
    }

    protected override void Complete()
    {
        _isComplete = true;
        base.Complete();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _skeletonAnimation ??= GetComponent<SkeletonRenderer>();
    }

    protected override void OnLateUpdate()
    {
        // Takes over X and Y but keeps its own depth: a container at (3, 4, 7) and an effect at Z
        // 1 give (3, 4, 1).
        if (_isSyncTransform && SyncContainer.Exists() && SyncContainer.SceneObject.IsActiveSelf)
            Transform.Position = SyncContainer.Position with { Z = Transform.Position.Z };
    }

    protected override void OnKill()
    {
        base.OnKill();
        // Let go, so that a later launch does not follow the old container.
        SyncContainer = null;
    }

    private void TrackOnComplete(TrackEntry entry)
    {
        // The end of another animation is ignored. Looping is not asked about, so the first end of
        // the named one completes the effect.
        if (entry.Animation.Name != _animationName)
            return;
        // Unsubscribed before the tracks are cleared, so that nothing raised by the clearing leads
        // back here.
        ForgetTrack();
        _skeletonAnimation!.Skeleton.ClearAll();
        _skeletonAnimation.Skeleton.ResetPose();
        Complete();
    }

    private void ForgetTrack()
    {
        if (_track is not null)
            _track.Completed -= TrackOnComplete;
        _track = null;
    }
}
