using Engine.Animation;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A counter whose icon is an animated figure.</summary>
public sealed class SkeletalTargetCounter : TargetCounter
{
    [Authored] private ISoundData? _hintSound = null;
    [Authored] private SkeletonGraphic? _iconSkeleton = null;
    [Authored] private string _idleAnimation = "";
    [Authored] private string _hintAnimation = "";

    public override void PlayHintAnimation()
    {
        if (IsCompleted || PlaySkeletalAnimation(_hintAnimation) is not { } hint)
            return;
        SoundModule.PlaySound(_hintSound);
        hint.Completed += _ => PlaySkeletalAnimation(_idleAnimation);
    }

    public override void SetCounterVisibility(bool isVisible)
    {
        base.SetCounterVisibility(isVisible);
        if (!isVisible)
            return;
        _iconSkeleton?.Skeleton.ResetPose();
        PlaySkeletalAnimation(_idleAnimation);
    }

    private TrackEntry? PlaySkeletalAnimation(string name)
    {
        if (_iconSkeleton is not null)
            return _iconSkeleton.Skeleton.Play(name);
        Log.Exception(new InvalidOperationException($"#SkeletalTarget#{SceneObject.Name} :: _iconSkeleton == null {name}"));
        return null;
    }
}
