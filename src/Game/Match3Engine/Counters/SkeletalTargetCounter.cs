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

    public override void PlayHintAnimation() => throw new NotImplementedException();

    public override void SetCounterVisibility(bool isVisible) => throw new NotImplementedException();
}
