using System.Collections;
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A flying figure.</summary>
public sealed class SkeletalNodeEffect : NodeEffect
{
    private SkeletonRenderer? _skeletonAnimation;

    public void SetAnimation(string animationName, bool isLoop)
    {
        if (_skeletonAnimation is null)
            return;
        if (_skeletonAnimation.Skeleton.Play(animationName, isLoop) is null)
            _skeletonAnimation.SceneObject.SetActive(false, $"the figure has no animation '{animationName}'");
        else
            StartRoutine(ShowInNextFrame(_skeletonAnimation.Transform));
    }

    /// <summary>The figure stays unseen until it has a pose.</summary>
    protected override void OnWake()
    {
        base.OnWake();
        _skeletonAnimation = SceneObject.GetComponentInChildren<SkeletonRenderer>(includeInactive: true);
        if (_skeletonAnimation is not null)
            _skeletonAnimation.Transform.LocalScale = Vector3.Zero;
    }

    private static IEnumerator ShowInNextFrame(Transform figure)
    {
        yield return null;
        figure.LocalScale = Vector3.One;
    }
}
