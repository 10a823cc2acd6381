using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A bonus that blows its pattern through an exploder.</summary>
public abstract class BombWithPattern : ChipWithPattern, IBomb
{
    [Authored] protected ExplosionSettings _explosionSettings = new();

    /// <summary>None for a bonus that explodes in its own way.</summary>
    [Authored] protected BasePatternBombExploder? _exploder = null;

    [Authored] protected List<Side> _blowWaveSides = [];
    [Authored] protected float _blowFirstStepDelay = 0;
    [Authored] protected float _blowStepDelay = 0;
    [Authored] protected ISoundData? _matchSound = null;
    [Inject] protected ExplosionImpulseDistributor _explosionImpulseDistributor = null!;

    public ExplosionSettings ExplosionSettings => _explosionSettings;

    /// <summary>The hit that the explosion deals.</summary>
    public HitInfo ExplosionHit { get; set; }

    public virtual bool IsExplodedOnSwap => true;

    public virtual bool IsExplodedOnTapBonusActivation { get; set; } = true;

    public abstract override int DestroyReward { get; }

    public override void Initialize()
    {
        base.Initialize();
        IsExplodedOnTapBonusActivation = true;
    }

    public bool TryInitExploder(Slot targetSlot, HitInfo currentHit, HitInfo resultHit) =>
        TryInitExploder(targetSlot, currentHit, resultHit, _blowFirstStepDelay, _blowStepDelay, _blowWaveSides);

    public bool TryInitExploder(
        Slot targetSlot, HitInfo currentHit, HitInfo resultHit, float blowFirstStepDelay, float blowStepDelay,
        List<Side> blowWaveSides)
    {
        if (_exploder is null)
            return false;
        // One that a boomerang has carried off left its slot with it, and its object may be another bonus by now.
        var isAnother = ParentSlot.OrNone() is { } slot && slot != targetSlot;
        var exploder = Content.Emit(_exploder);
        exploder.Init(
            this, targetSlot, _explosionSettings, BlowPattern, blowFirstStepDelay, blowStepDelay, blowWaveSides, DestroyingEffect, currentHit,
            resultHit, isChipDestroyingEffectBlocked: false, needInvokeDestroyingEvents: !isAnother);
        exploder.Explode();
        return true;
    }

    /// <summary>The explosion comes after the hit that set it off, but belongs to the match it is part of.</summary>
    protected override void SetupResultHit(HitInfo hit) => ExplosionHit = new HitInfo(
        hit.Reason > HitReason.Matching ? hit.MatchDate + 1 : hit.MatchDate, _explosionSettings.ExplosionHitReason, ParentSlot,
        ignoreLastMatchDate: true);
}
