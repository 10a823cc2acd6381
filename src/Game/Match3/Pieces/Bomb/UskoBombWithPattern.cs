/*
 * Takes a bonus from its appearance to its explosion; animations go through a BonusFigure, and the
 * blast is handed to an exploder. Initialize clears what an earlier life left and starts the
 * figure. Destroying runs Explode, which picks the hit and starts the exploder, and only then the
 * base destruction. OnKill ends the figure. An override hit counts only if it is set after
 * Initialize and before Explode.
 */
using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Slot = Orvat.DeveVudodad.Match3.Impl.Core.Slot;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A bonus that blows a fixed pattern of slots around itself.</summary>
public class UskoBombWithPattern : BombWithPattern
{
    [Authored] private int _destroyReward = 0;
    [Authored] private ISkeletonHolder? _skeletonAnimation = null;
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _createByMatchAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _createByFinalBlastAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _createByRemoveColorBombAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _idleAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _hitAnimationName = "";
    private BonusFigure? _figure;

    /// <summary>Given by a rainbow ball that sets the bonus off.</summary>
    private HitInfo _overrideExplosionHit;

    public Slots Slots => _slots;

    public override int DestroyReward => _destroyReward;

    public override float SecondStageDestroyingDuration => M3Settings.HitFirstStageDuration + M3Settings.HitSecondStageDuration;

    /// <summary>
    /// Made on first use and kept after OnKill, so that Initialize can start the same figure again.
    /// </summary>
    private BonusFigure Figure => _figure ??= new BonusFigure(_skeletonAnimation, _idleAnimationName);

    public override void Initialize()
    {
        base.Initialize();
        // Without this, Explode would prefer a hit left from an earlier life to ExplosionHit.
        _overrideExplosionHit = HitInfo.Empty;
        IsMarkedForDestroy = false;
        Figure.Start();
    }

    public override void SetOverrideExplosionHit(HitInfo hit) => _overrideExplosionHit = hit;

    public override IEnumerator Destroying()
    {
        // Explode reads ParentSlot, so it has to finish before the base destruction goes on.
        yield return StartRoutine(Explode());
        yield return base.Destroying();
    }

    public override void PlayCreateByMatchAnimation()
    {
        Figure.PlayOnce(_createByMatchAnimationName);
        this.ShowAboveMatch();
    }

    public override void PlayCreateByFinalBlastAnimation() => Figure.PlayOnce(_createByFinalBlastAnimationName);

    public override void PlayCreateByRemoveColorBombAnimation() => Figure.PlayOnce(_createByRemoveColorBombAnimationName);

    public override void PauseAnimation()
    {
        base.PauseAnimation();
        Figure.SetSpeed(0);
    }

    public override void ResumeAnimation()
    {
        base.ResumeAnimation();
        Figure.SetSpeed(1);
    }

    public override IEnumerable<string> GetAnimationNames() =>
        [
            .. base.GetAnimationNames(), ContentAnimator.UNPRESS, ContentAnimator.PRESS, ContentAnimator.PRESSED,
            ContentAnimator.SPAWN_FROM_FINAL_BLAST, ContentAnimator.SPAWN_FROM_AMULET, ContentAnimator.SPAWN_FROM_BONUS_BOX,
        ];

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot) => Figure.PlayHit(_hitAnimationName);

    /// <summary>None: the exploder shows the explosion.</summary>
    protected override IEffect? PlayDestroyEffect()
    {
        Figure.Hide();
        HideView();
        return null;
    }

    protected override void OnKill()
    {
        // Shows the skeleton's object again after PlayDestroyEffect hid it, and drops the
        // subscription that the next Initialize makes anew.
        Figure.End();
        base.OnKill();
    }

    private IEnumerator Explode()
    {
        // A bonus without a slot waits once for it to appear; if there is still none, it ends
        // without a blast.
        if (ParentSlot is null)
            yield return null;
        if (ParentSlot.OrNone() is not { } slot)
            yield break;
        // HitInfo.Empty stands for no override. CurrentHit, which set the bonus off, goes to the
        // exploder separately from the hit that it deals.
        var hit = _overrideExplosionHit == HitInfo.Empty ? ExplosionHit : _overrideExplosionHit;
        // A failed start is logged and not thrown, so Destroying still goes on to the base part.
        if (!TryInitExploder(slot, CurrentHit, hit))
            Log.Exception(new InvalidOperationException(
                $"#UskoBombWithPattern# Unable to explode bonus \"{SceneObject.Name}\" without exploder"));
    }
}
