/*
 * Gives the skeleton beside it a skin drawn at random from the allowed names, once, when the
 * component starts.
 */
using Engine.Animation;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Dresses each figure of a kind in another way.</summary>
public sealed class SkeletalRandomSkinInstaller : Component
{
    [Authored] private List<string> _allowedSkeletalSkins = [];
    private ISkeletonHolder? _skeletonAnimation;

    protected override void OnWake() => _skeletonAnimation = GetComponent<ISkeletonHolder>();

    protected override void OnStart()
    {
        // Without a holder, a skeleton or an allowed name the figure keeps the skin it has, and
        // nothing is drawn from an empty list.
        if (_skeletonAnimation?.Skeleton is not { } skeleton || _allowedSkeletalSkins.Count == 0)
            return;
        skeleton.Skin = _allowedSkeletalSkins[Randomness.Looks.Next(_allowedSkeletalSkins.Count)];
        skeleton.Advance(0);
    }
}
