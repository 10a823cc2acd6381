using Engine.Animation;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>A lock that springs open once.</summary>
public sealed class LockSkeletonView : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private SkeletonGraphic _graphic = null!;
    [Authored] private string _unlockAnimation = "unlock";
    [Authored] private ISoundData? _unlockSound = null;

    /// <summary>Answers how many seconds it takes, also if it is to be open at once.</summary>
    public float PlayUnlockAnimation(bool isImmediate = false)
    {
        if (_graphic.Skeleton.Play(_unlockAnimation) is not { } entry)
            return 0;
        if (isImmediate)
            _graphic.Skeleton.Advance(entry.Length);
        else if (_unlockSound is not null)
            _sound.PlaySound(_unlockSound);
        return entry.Length;
    }
}
