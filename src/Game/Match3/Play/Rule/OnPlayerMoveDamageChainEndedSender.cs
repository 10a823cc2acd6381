/*
 * Waits for the damage of a player's move to run out and then raises one event. A successful swap
 * opens the wait; hits, scattered chips, finished mixes and changes of exploder activity each lead
 * to TellIfEnded, which looks at the whole field anew. Initialize and Dispose must stay in step,
 * since each subscription in one is undone in the other.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells when everything that the player's move set off is over. What falls and matches by itself afterwards does not count.</summary>
public sealed class OnPlayerMoveDamageChainEndedSender(
    Match3SceneSubmodule match3SceneSubmodule,
    Slots slots,
    BoomerangsTargets boomerangsTargets,
    ChipsScatterer chipsScatterer,
    ExplodersActivityChecker explodersActivityChecker) : IInitializable, IDisposable
{
    /// <summary>
    /// Mixes that have been prepared but not yet killed. They keep the chain open even while no
    /// slot is being hit.
    /// </summary>
    private readonly HashSet<BaseChipMix> _preparedMixes = [];
    /// <summary>
    /// A flag and not a count: two swaps before the chain ends lead to a single event.
    /// </summary>
    private bool _isMoveInProgress;

    /// <summary>Once a move.</summary>
    public event Action? OnPlayerMoveDamageChainEnded;

    /// <summary>
    /// The cheap count comes first and the search through the slots last, so the search is skipped
    /// while anything before it is still going on.
    /// </summary>
    private bool HasChainEnded =>
        _preparedMixes.Count == 0
        && !explodersActivityChecker.IsAnyExploderActive()
        && !boomerangsTargets.IsAnyBoomerangInFly()
        && !chipsScatterer.IsAnyChipScattering()
        && !slots.IsAnySlotHasReservedDamage()
        && !slots.All.Exists(IsDamageGoingOn);

    public void Initialize()
    {
        match3SceneSubmodule.OnLevelCreate += Forget;
        match3SceneSubmodule.OnSwapSuccess += OnSwapSuccess;
        match3SceneSubmodule.OnSlotAfterHit += OnSlotAfterHit;
        match3SceneSubmodule.OnPrepareBombMix += OnPrepareBombMix;
        match3SceneSubmodule.OnKillBombMix += OnKillBombMix;
        match3SceneSubmodule.OnChipScattered += OnChipScattered;
        explodersActivityChecker.OnExplodersActivityChanged += TellIfEnded;
    }

    public void Dispose()
    {
        match3SceneSubmodule.OnLevelCreate -= Forget;
        match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        match3SceneSubmodule.OnSlotAfterHit -= OnSlotAfterHit;
        match3SceneSubmodule.OnPrepareBombMix -= OnPrepareBombMix;
        match3SceneSubmodule.OnKillBombMix -= OnKillBombMix;
        match3SceneSubmodule.OnChipScattered -= OnChipScattered;
        explodersActivityChecker.OnExplodersActivityChanged -= TellIfEnded;
    }

    /// <summary>A hit, a bonus that is about to go off, or a blaster that has all its chips.</summary>
    private static bool IsDamageGoingOn(Slot slot) =>
        slot.IsActiveHit && !slot.CurrentHit.IsAutoMatchHit
        || slot.Block is IBlaster and IColoredCounterMechanic { TargetCollectRemainedCount: < 1 }
        || slot.GetContent().Exists(content => content is IExplodeOnDestroy && content.ContentLife < 1);

    /// <summary>
    /// A new level must not inherit mixes whose kill was not heard, as they would keep
    /// HasChainEnded false.
    /// </summary>
    private void Forget()
    {
        _preparedMixes.Clear();
        _isMoveInProgress = false;
    }

    private void OnSwapSuccess(Slot first, Slot second) => _isMoveInProgress = true;

    private void OnSlotAfterHit(Slot slot, HitInfo hit)
    {
        // Hits of automatic matches are no reason to check, just as IsDamageGoingOn does not count
        // them.
        if (!hit.IsAutoMatchHit)
            TellIfEnded();
    }

    private void OnPrepareBombMix(BaseChip first, BaseChip second, BaseChipMix mix) => _preparedMixes.Add(mix);

    private void OnKillBombMix(BaseChipMix mix)
    {
        // The mix has to leave the set before the check, or it would itself hold the chain open.
        _preparedMixes.Remove(mix);
        TellIfEnded();
    }

    private void OnChipScattered(BaseChip chip, Slot slot, BaseChip formerChip) => TellIfEnded();

    private void TellIfEnded()
    {
        if (!_isMoveInProgress || !HasChainEnded)
            return;
        // Cleared before the event, so that a listener that causes another check does not get the
        // event a second time for this move.
        _isMoveInProgress = false;
        OnPlayerMoveDamageChainEnded?.Invoke();
    }
}
