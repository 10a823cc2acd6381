/*
 * Makes the pattern exploder cover the whole field by giving the coordinates of the slots as its
 * template points. Init takes a come-back lock once the base is set up. Before the damage it
 * counts the slots that hold a colour chip and reports that number through the session's event.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Sweeps the whole field from the exploded slot outwards.</summary>
public sealed class UskoRainbowBallsMixExploder : PatternBombExploderWithHitReserving
{
    /// <summary>Stands for both bonuses when the targets are told.</summary>
    [Authored] private BaseChip _colorBomb = null!;

    public override void Init(
        BaseSlotContent? creator, Slot? explodedSlot, ExplosionSettings explosionSettings, BlowPattern blowPattern, float firstStepDelay,
        float stepDelay, List<Side> waveSides, IEffect? bombDestroyingEffect, Vector3 effectPosition, HitInfo hitActivator, HitInfo resultHit,
        bool isChipDestroyingEffectBlocked, bool needInvokeDestroyingEvents)
    {
        base.Init(
            creator, explodedSlot, explosionSettings, blowPattern, firstStepDelay, stepDelay, waveSides, bombDestroyingEffect, effectPosition,
            hitActivator, resultHit, isChipDestroyingEffectBlocked, needInvokeDestroyingEvents);
        // Held in this exploder's own name, apart from the lock that a marked ball holds for
        // itself.
        _comeBackLocker.AddLocker(this);
    }

    /// <summary>
    /// Pattern and centre are ignored, so what is authored as the pattern has no bearing on the
    /// points.
    /// </summary>
    protected override List<Int2> FindTemplatePoints(BlowPattern blowPattern, Int2 center) => _slots.ToCoordsList();

    protected override void PrepareSlotsForDamage()
    {
        // Counted before the base prepares the slots, because reserving hits may change what a
        // slot gives as its content for a hit.
        var targets = _slots.All.Count(slot => slot.GetCurrentContentForHit(isAfterReservedDamage: false, isAfterBoomerangsStrikes: false) is ColorChip);
        base.PrepareSlotsForDamage();
        Match3SceneSubmodule.InvokeColorBombTargetsSelected(_colorBomb, _colorBomb, targets);
    }
}
