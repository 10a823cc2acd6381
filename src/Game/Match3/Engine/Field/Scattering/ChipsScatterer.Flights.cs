/*
 * Launches a strike effect towards each chosen slot and turns its arrival into a new chip. A
 * flight lives as an entry in _strikeEffectsOnReachData from launch until it arrives or is
 * cancelled. In between, the handlers for matches, new bombs, falling and detached chips either
 * send it to the nearest allowed slot or put a placeholder where its chip was. A change of target
 * has to keep the effect's target, the entry and the reservation of the chip in step. On arrival
 * the old chip is hit or the placeholder removed, and PlaceChip fills the slot.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Chips on their way, which follow their targets and look for others when those vanish.</summary>
public sealed partial class ChipsScatterer
{
    /// <summary>
    /// Entries are replaced when a target changes, so look the data up again instead of keeping a
    /// copy across a retarget.
    /// </summary>
    private readonly Dictionary<StrikeEffect, StrikeEffectOnReachData> _strikeEffectsOnReachData = [];

    /// <summary>A match is about to leave a bonus there.</summary>
    private readonly List<Slot> _waitingForSpawnBonusSlots = [];

    /// <summary>
    /// Targets whose effect could not be emitted are left out, so the result can be shorter than
    /// the list of targets. The flights share one HitInfo.
    /// </summary>
    private List<StrikeEffect> CreateAndPlayScatterChipsStrikeEffects(List<Slot> targets, ScatteringData request)
    {
        var hitInfo = GetScatteringHitInfo(request);
        var launched = new List<StrikeEffect>();
        foreach (var target in targets)
            if (CreateAndPlayScatterChipStrikeEffect(target, request, hitInfo) is { } effect)
                launched.Add(effect);
        return launched;
    }

    private HitInfo GetScatteringHitInfo(ScatteringData request) => new(
        sessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0, request.ScatterChipsParameters.ChipStrikeHitReason, request.ParentSlot,
        ignoreLastMatchDate: true);

    private StrikeEffect? CreateAndPlayScatterChipStrikeEffect(Slot target, ScatteringData request, HitInfo hitInfo)
    {
        var parameters = request.ScatterChipsParameters;
        var source = request.ParentSlot.Transform;
        var start = source.Position + parameters.EffectSpawnPositionOffset.To3D();
        if (content.EmitEffect(parameters.ScatterChipStrikeEffect, source, start) is not { } effect)
        {
            // The launch failed, so the reservation is given back and the slot is not left with a
            // placeholder no flight will replace. Releasing comes first because it needs the chip
            // that the next step detaches.
            Release(target.Chip, parameters);
            if (target.Chip is MockColorChip placeholder)
                RemovePlaceholder(placeholder);
            return null;
        }
        if (parameters.ScatterChipLevelParameters.Find(LevelItemAttributes.COLOR) is { } color)
            effect.Repaint(color.ItemColor);
        // The flight still starts, aimed at the slot. On arrival it finds no target chip and is
        // cancelled.
        if (target.Chip is null)
            Log.Exception(new InvalidOperationException("#ChipsScatterer# Target slot has no chip"));
        // Aiming at the chip's transform lets the effect follow a chip that moves.
        effect.SetTarget((target.Chip as ILiveContent ?? target).Transform);
        _strikeEffectsOnReachData.Add(effect, new StrikeEffectOnReachData(
            parameters, target.Chip, target.Chip?.SceneObject.Name ?? "", hitInfo, request.SourceContentName, effect));
        // Paired with the removals on arrival and on cancelling. The effect serves as the key,
        // kept in the entry as FieldActivity.
        fieldActivity.Add(effect);
        effect.OnReach += OnStrikeEffectReachTarget;
        // Played after the entry and the handler are in place, since an arrival without an entry
        // is ignored.
        effect.Play();
        return effect;
    }

    private void RetargetLaunchedTargetChips(Slot previousSlot, bool needSetStopTargetFalling)
    {
        foreach (var (effect, data) in _strikeEffectsOnReachData)
        {
            if (needSetStopTargetFalling)
                data.SetStopTargetFalling();
            if (data.TargetChip.OrNone()?.ParentSlot != previousSlot)
                continue;
            UpdateTarget(effect, previousSlot, data);
            // UpdateTarget changes the dictionary being walked, so the loop must not go on. One
            // flight per call is redirected.
            return;
        }
    }

    /// <summary>The final blast takes a chip out of its slot before the bonus comes, so nobody can tell any more where it was.</summary>
    private void RetargetPushedOutTargetChips(Slot previousSlot)
    {
        // Copied to a list first, because UpdateTarget replaces or removes entries. Flights whose
        // target chip no longer exists match as well; previousSlot is merely where their search
        // for a neighbour starts.
        foreach (var (effect, data) in _strikeEffectsOnReachData.Where(flight => flight.Value.TargetChip.OrNone()?.ParentSlot is null).ToList())
            UpdateTarget(effect, previousSlot, data);
    }

    private void UpdateTarget(StrikeEffect strikeEffect, Slot previousSlot, StrikeEffectOnReachData prevData)
    {
        if (TryGetNeighborSlot(previousSlot, prevData.ScatterChipsParameters) is not { } newSlot)
        {
            // With no allowed slot left, the flight ends here and OnUnableToScatterChip reports
            // it.
            CancelNotReachedStrikeEffect(strikeEffect);
            return;
        }
        // Flights aim at chips, so an empty slot needs a placeholder before it can be reserved and
        // followed.
        if (newSlot.Chip is null)
            AddPlaceholder(newSlot);
        // The old reservation goes before the new one is made; otherwise the former target would
        // stay barred from later scattering.
        Release(prevData.TargetChip, prevData.ScatterChipsParameters);
        Reserve(newSlot.Chip, prevData.ScatterChipsParameters);
        var target = newSlot.Chip!;
        strikeEffect.SetTarget(target.Transform);
        _strikeEffectsOnReachData[strikeEffect] = prevData with
        {
            TargetChip = target,
            LastTargetChipName = target.SceneObject.Name,
        };
    }

    private void OnStrikeEffectReachTarget(StrikeEffect strikeEffect)
    {
        strikeEffect.OnReach -= OnStrikeEffectReachTarget;
        // Taking the entry out first ends the flight for the other handlers, so nothing below can
        // retarget it.
        if (!_strikeEffectsOnReachData.Remove(strikeEffect, out var data))
            return;
        fieldActivity.Remove(data.FieldActivity);
        // Covers a target that was never set and one destroyed on the way; the message tells them
        // apart by the remaining reference.
        if (!data.TargetChip.Exists())
        {
            Cancel(
                $"#ChipsScatterer# TargetChip is null. Is TargetChip destroyed: {data.TargetChip is not null}, last target: {data.LastTargetChipName}");
            return;
        }
        // Must precede the hit. OnSlotContentDetached takes a detached chip still in
        // TargetColorChips for a target lost in flight, and this flight's entry is already gone.
        Release(data.TargetChip, data.ScatterChipsParameters);
        if (data.TargetChip.ParentSlot.OrNone() is not { } slot)
        {
            Cancel(data.TargetChip is MockColorChip
                ? "#ChipsScatterer# mockColorChip.ParentSlot is null"
                : "#ChipsScatterer# reachedSlot is null");
            return;
        }
        // Kept for the InvokeChipScattered event, because the chip leaves the slot in the next
        // step.
        var previousChip = slot.Chip!;
        if (data.TargetChip is MockColorChip)
            RemovePlaceholder(data.TargetChip);
        else
            colorChipHitterWithSlotDetach.HitColorChipWithSlotDetach(slot, data.HitInfo, true, true);
        PlaceChip(slot, data.ScatterChipsParameters, previousChip);

        void Cancel(string reason)
        {
            Log.Exception(new InvalidOperationException(reason));
            CancelReachedStrikeEffect(strikeEffect, data);
        }
    }

    private void PlaceChip(Slot slot, ScatterChipsParameters parameters, BaseChip previousChip)
    {
        var chip = match3Field.CreateNewContentWithCustomSetupParameters(
            parameters.SpawnedChip, slot, parameters.ScatterChipLevelParameters, Vector3.Zero);
        chip.CanBeShuffled = true;
        chip.Animator?.Play(ContentAnimator.CREATE);
        content.EmitEffectAndPlay(parameters.OnReachChipEffect, chip.Transform);
        // The creation method tells nobody, so the scene learns of the new chip here, together
        // with the one it replaced.
        match3SceneSubmodule.InvokeChipScattered(chip, slot, previousChip);
    }

    /// <summary>
    /// The shared end of both kinds of cancelling. The caller has already taken out the entry and
    /// the field activity, which is why the data is passed in.
    /// </summary>
    private void CancelReachedStrikeEffect(StrikeEffect strikeEffect, StrikeEffectOnReachData data)
    {
        OnUnableToScatterChip?.Invoke(data.SourceName, null, data.ScatterChipsParameters);
        Release(data.TargetChip, data.ScatterChipsParameters);
        strikeEffect.Kill();
    }

    private void CancelNotReachedStrikeEffect(StrikeEffect strikeEffect)
    {
        // Unsubscribed before the effect is killed, so a cancelled flight cannot count as an
        // arrival.
        strikeEffect.OnReach -= OnStrikeEffectReachTarget;
        if (_strikeEffectsOnReachData.Remove(strikeEffect, out var data))
        {
            fieldActivity.Remove(data.FieldActivity);
            CancelReachedStrikeEffect(strikeEffect, data);
        }
        else
        {
            Log.Exception(new InvalidOperationException("#ChipsScatterer# StrikeEffect not found in _strikeEffectsOnReachData"));
        }
    }

    private static void RemovePlaceholder(BaseChip placeholder)
    {
        placeholder.ParentSlot?.DetachContent(placeholder);
        placeholder.Kill();
    }

    private void OnBeforeExplodeSolution(Solution solution)
    {
        // Plain matches of three and solutions without a bomb slot leave nothing in a slot that a
        // flight would have to avoid.
        if (solution.MatchType is PatternSolutionData.MatchType.None or PatternSolutionData.MatchType.M3 || solution.BombSlot is not { } slot)
            return;
        RetargetLaunchedTargetChips(slot, false);
        // Until OnContentAddedToField sees a bomb there, IsScatteringToSlotAllowed refuses this
        // slot.
        _waitingForSpawnBonusSlots.Add(slot);
    }

    private void OnContentAddedToField(BaseSlotContent added, Slot slot)
    {
        if (added is not IBomb)
            return;
        RetargetLaunchedTargetChips(slot, false);
        // The first call finds a flight whose chip still names this slot; this one catches those
        // whose chip has lost its slot.
        RetargetPushedOutTargetChips(slot);
        _waitingForSpawnBonusSlots.Remove(slot);
    }

    private void OnChipBeforeChangeParentSlotByFalling(BaseChip chip, Slot slot)
    {
        // If the slot is open the flight is left alone, as its effect follows the falling chip.
        if (slot.IsChipOpen())
            return;
        // The chip still belongs to its former slot at this point, and that is how its flight is
        // found. Retargeting also has to come before the placeholder is removed.
        if (chip.ParentSlot is { } current)
            RetargetLaunchedTargetChips(current, true);
        if (chip is MockColorChip)
            RemovePlaceholder(chip);
    }

    /// <summary>The slot stays the target, so a placeholder takes the lost chip's part.</summary>
    private void OnSlotContentDetached(Slot slot, BaseSlotContent detached)
    {
        // Remove both tests whether the chip was a target and drops it from the set, so no Release
        // follows for it. Chips cleared with the whole field are ignored.
        if (match3Field.IsBeingRemoved || detached is not ColorChip chip || !TargetColorChips.Remove(chip))
            return;
        var (effect, data) = _strikeEffectsOnReachData.LastOrDefault(flight => flight.Value.TargetChip == chip);
        // LastOrDefault on an empty match gives a default pair, whose key is null.
        if (effect is null)
        {
            Log.Exception(new InvalidOperationException(
                "#ChipsScatterer#Detached content contains in _targetColorChips bu does not contain in _strikeEffectsOnReachData"));
            return;
        }
        if (AddPlaceholder(slot) is not { } placeholder)
        {
            Log.Exception(new InvalidOperationException("#ChipsScatterer# Created MockChip is null"));
            // Without a placeholder the effect would have nothing to aim at.
            CancelNotReachedStrikeEffect(effect);
            return;
        }
        Reserve(placeholder, data.ScatterChipsParameters);
        _strikeEffectsOnReachData[effect] = data with { TargetChip = placeholder, LastTargetChipName = placeholder.SceneObject.Name };
        effect.SetTarget(placeholder.Transform);
    }

    /// <summary>A chip on its way: where to, and what it does there.</summary>
    private sealed record StrikeEffectOnReachData(
        ScatterChipsParameters ScatterChipsParameters, BaseChip? TargetChip, string LastTargetChipName, HitInfo HitInfo,
        string SourceName, object FieldActivity)
    {
        /// <summary>
        /// Settable within the record, so the parameters can be swapped without replacing the
        /// dictionary entry.
        /// </summary>
        public ScatterChipsParameters ScatterChipsParameters { get; private set; } = ScatterChipsParameters;

        public void SetStopTargetFalling() =>
            ScatterChipsParameters = new ScatterChipsParameters(ScatterChipsParameters) { NeedStopFallingWhileEffectFlying = true };
    }
}
