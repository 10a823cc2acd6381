/*
 * Finishes the explosion once the strikes have charged their targets. HitTargets hits the colour
 * chips group by group; then it either hits the bomb's own slot or, with a bonus as partner, sets
 * off the copies that SpawnBomb has put into the slots. Those copies go off as a wave: PrepareWave
 * changes their hits, effects and patterns, HitBonuses unlocks and hits them in order, and in a
 * mega pinwheel a second wave may follow. _spawnedBombs holds the bombs of the coming wave,
 * _spawnedBombsTargets their slots.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The end of the targets: hit colour by colour, or blown as the partner's bonus.</summary>
public partial class NodeBombExploderPrototype
{
    /// <summary>Those of the next wave.</summary>
    private readonly List<BaseChip> _spawnedBombs = [];

    private readonly List<Slot> _spawnedBombsTargets = [];

    /// <summary>Slots kept free for the second wave.</summary>
    private readonly List<Slot> _respawnSlots = [];

    private LocalMixingWithBombConfig? BombConfig => IsSecondChipBomb ? _mixingConfig as LocalMixingWithBombConfig : null;

    private async ValueTask HitTargets(Slot explodedSlot, CancellationToken cancellation)
    {
        HitByColor(_chargedColorChipsTargets);
        if (!IsSecondChipBomb)
        {
            UnlockTarget(explodedSlot);
            explodedSlot.TryHit(_hit);
            return;
        }
        await ExplodeSpawnedBonuses(cancellation);
    }

    private void HitByColor(List<Slot> targets)
    {
        foreach (var group in GroupByColor(targets))
        {
            foreach (var slot in group)
            {
                StopCharging(slot);
                PlayChipDestroyingEffect(slot);
                // The whole group is left out of the push, as these chips are about to be hit
                // themselves.
                _explosionImpulseDistributor.AddImpulseToNearChipsByExplosionSettings(slot.position, _explosionSettings, ignoredPos: group);
                // The lock keeps hits out, so it has to go before the hit is dealt.
                UnlockTarget(slot);
                slot.TryHit(_hit);
            }
            // The date moves on after each colour, so two colours raise it twice.
            Rule.IncreaseMatchDate();
            Match3SceneSubmodule.InvokeRainbowBombExplodeColorChips([.. group.Select(slot => slot.Chip).OfType<BaseSlotContent>()]);
        }
    }

    private void SpawnBomb(Slot slot)
    {
        var template = BombConfig?.BaseChipVariantsProvider.GetBaseChipVariant(_secondChipOriginal!) ?? _secondChipOriginal!;
        var bomb = _match3Field.Add(template, slot, ItemColor.Unknown);
        _spawnedBombs.Add(bomb);
        bomb.PlayCreateByRemoveColorBombAnimation();
        // The bonus waits for this very hit, which HitBonuses deals; the reservation is noted so
        // that a kill in between can release it.
        slot.ForceReserveDelayHit(_hitToSpawnedBombs);
        _reservedHits.Add(slot, _hitToSpawnedBombs);
        LockTarget(slot);
    }

    private async ValueTask ExplodeSpawnedBonuses(CancellationToken cancellation)
    {
        var data = FindBonusData(_secondChipOriginal);
        var isInstant = data is { NeedExplodeInstantly: true };
        // Instant bonuses go with those on water first, others from the highest Y down and by
        // rising X within a row: (2,5), (0,5), (1,3) go off as (0,5), (2,5), (1,3).
        List<Slot> targets = isInstant
            ? [.. _spawnedBombsTargets.OrderByDescending(IsOnWater)]
            : [.. _spawnedBombsTargets.OrderByDescending(slot => slot.Y).ThenBy(slot => slot.X)];
        PrepareWave(isInstant);
        await HitBonuses(targets, isInstant ? 0 : _destroyingChipDelay, cancellation);
        if (data is not { IsMegaPinwheelExplodeBonusesTwoTimes: true } || !IsMega)
            return;

        // Until the second wave these slots are held by a spawner mark and closed to falling
        // chips, or others could fill them.
        foreach (var slot in targets)
        {
            slot.SetChipSpawnerInThisSlot(this);
            _respawnSlots.Add(slot);
            Close(slot);
        }
        await WaitFor(data.SecondBonusesRespawnDelay, cancellation);
        Rule.IncreaseMatchDate();
        // Prepare copies _hit into instant bombs, so the new date has to be here before the second
        // PrepareWave.
        _hit.MatchDate = Rule.MatchDate;
        ReleaseRespawnSlots();
        targets.ForEach(SpawnBomb);
        await WaitFor(data.SecondBonusesExplosionDelay, cancellation);
        PrepareWave(isInstant);
        await HitBonuses(targets, 0, cancellation);
    }

    private void ReleaseRespawnSlots()
    {
        foreach (var slot in _respawnSlots)
        {
            slot.RemoveChipSpawnerInThisSlot();
            slot.RemoveFallingInSlotLocker(this);
            _closedSlots.Remove(slot);
        }
        _respawnSlots.Clear();
    }

    private RemoveColorBombSpawnBonusData? FindBonusData(BaseChip? bomb) =>
        BombConfig?.RemoveColorBombSpawnBonusesData.Find(data => data.Bonus is { } bonus && bonus.EqualContent(bomb));

    private bool IsOnWater(Slot slot) => slot.HasModifier(modifier => modifier.SceneObject.Name == Match3ResourcesProvider.UskoWaterName);

    private void PrepareWave(bool isInstant)
    {
        foreach (var bomb in _spawnedBombs)
            if (FindBonusData(bomb) is { } data)
                Prepare(bomb, data);
        if (!isInstant)
            return;
        // What goes off at once shares the field, and bombs on water choose first.
        var taken = new HashSet<Int2>();
        // The cells blown by earlier bombs are passed on as taken: if the first blows (1,1) and
        // (1,2), the second is restricted by those two.
        foreach (var bomb in _spawnedBombs.OfType<BombWithPattern>().Where(bomb => bomb.ParentSlot is not null)
            .OrderByDescending(bomb => IsOnWater(bomb.ParentSlot!)))
        {
            bomb.RestrictBlowPattern(taken, bomb.ParentSlot!.position, out var blown);
            taken.UnionWith(blown);
        }
    }

    private void Prepare(BaseChip bomb, RemoveColorBombSpawnBonusData data)
    {
        if (data.NeedExplodeInstantly)
        {
            if (bomb is BombWithPattern bombWithPattern)
                bombWithPattern.SetOverrideExplosionHit(_hit with { Reason = bombWithPattern.ExplosionSettings.ExplosionHitReason });
            else
                Log.Error(
                    $"#NodeBombExploderPrototype# Unable to prepare to explode InstantExplodingBonus chip \"{bomb.SceneObject.Name}\" " +
                    "because this is not BombWithPattern");
        }
        if (data.NeedOverrideExplosionEffect)
            bomb.OverrideDestroyingEffect(data.ExplosionEffectOverride);
        if (!data.NeedOverrideBlowPattern)
            return;
        if (bomb is IBlowPatternProvider provider)
            provider.OverrideBlowPattern(data.BlowPatternOverride);
        else
            Log.Error(
                $"#NodeBombExploderPrototype# Unable to override blow pattern for chip \"{bomb.SceneObject.Name}\" " +
                "because this is not IBlowPatternProvider");
    }

    private async ValueTask HitBonuses(List<Slot> targets, float delay, CancellationToken cancellation)
    {
        foreach (var slot in targets)
        {
            // Targets further down the list stay locked until their turn, so an earlier blast
            // cannot set them off.
            StopCharging(slot);
            _explosionImpulseDistributor.AddImpulseToNearChipsByExplosionSettings(slot.position, _explosionSettings, ignoredPos: targets);
            UnlockTarget(slot);
            slot.TryHit(_hitToSpawnedBombs);
            // The pause follows the last target too: three targets at 0.1 take 0.3 seconds.
            await WaitFor(delay, cancellation);
        }
        // Emptied so that the next PrepareWave meets the new bombs alone.
        _spawnedBombs.Clear();
    }
}
