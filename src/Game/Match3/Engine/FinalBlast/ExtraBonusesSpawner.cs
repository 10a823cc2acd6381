/*
 * Replaces ordinary chips on random free slots by bonuses, each after an effect and a sound.
 * Amulet bonuses and extra bonuses enter by different methods, but both pick cells with
 * FindCellsToSpawnBoosters and run one InstantiateBombToSlotRoutine per bonus. A bonus without a
 * cell waits in _notSpawnedBonuses until the field becomes idle, and is then tried again as an
 * amulet bonus would be; the end of the session empties that list. The constructor subscribes to
 * the module events and Dispose has to undo it.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Places bonuses that did not come from a match: of amulets, bought moves and rewards.</summary>
public sealed class ExtraBonusesSpawner : IDisposable
{
    /// <summary>For bonuses that are no amulet's.</summary>
    public const int FAKE_TOKEN_ID = -1;

    private readonly Slots _slots;
    private readonly Match3Field _match3Field;
    private readonly ISound _soundModule;
    private readonly Content _content;
    private readonly IMatch3ResourcesProvider _match3ResourcesProvider;
    private readonly IMatch3Module _match3Module;
    private readonly BaseMatch3SceneSubmodule _match3SceneSubmodule;
    private readonly IMatch3SessionInfoModule _sessionInfoModule;
    private readonly ColorChipHitterWithSlotDetach _colorChipHitterWithSlotDetach;
    private readonly HintController _hintController;
    private readonly MatchThreeSettings _match3Settings;

    /// <summary>They found no free slot and try again when the field is quiet.</summary>
    private readonly List<(int TokenId, BaseChip Bonus)> _notSpawnedBonuses = [];

    public ExtraBonusesSpawner(
        Slots slots,
        Match3Field match3Field,
        ISound soundModule,
        IAssets assets,
        Content content,
        IMatch3ResourcesProvider match3ResourcesProvider,
        IMatch3Module match3Module,
        BaseMatch3SceneSubmodule match3SceneSubmodule,
        IMatch3SessionInfoModule sessionInfoModule,
        ColorChipHitterWithSlotDetach colorChipHitterWithSlotDetach,
        HintController hintController)
    {
        _slots = slots;
        _match3Field = match3Field;
        _soundModule = soundModule;
        _content = content;
        _match3ResourcesProvider = match3ResourcesProvider;
        _match3Module = match3Module;
        _match3SceneSubmodule = match3SceneSubmodule;
        _sessionInfoModule = sessionInfoModule;
        _colorChipHitterWithSlotDetach = colorChipHitterWithSlotDetach;
        _hintController = hintController;
        // Missing settings throw here, before the first subscription, so a failed construction
        // leaves no handler behind.
        _match3Settings = assets.GetAsset(match3ResourcesProvider.Match3Settings)
            ?? throw new InvalidOperationException("The match-3 settings are missing");
        _match3SceneSubmodule.OnSessionContinue += SpawnBonusesOnSessionProlongation;
        _match3SceneSubmodule.OnFieldBecameIdle += OnFieldBecameIdle;
        // The handler is bound to this very list, so the field must keep the same instance for
        // Dispose to remove it again.
        _match3Module.OnSessionEnd += _notSpawnedBonuses.Clear;
    }

    public void Dispose()
    {
        _match3SceneSubmodule.OnSessionContinue -= SpawnBonusesOnSessionProlongation;
        _match3SceneSubmodule.OnFieldBecameIdle -= OnFieldBecameIdle;
        _match3Module.OnSessionEnd -= _notSpawnedBonuses.Clear;
    }

    /// <summary>The end comes when all that found a slot lie there.</summary>
    public void SpawnAmuletsBonuses(Action? onComplete = null)
    {
        Routine.Start(Spawn());

        IEnumerator Spawn()
        {
            // This waits until the routines of the single bonuses are started, not until they are
            // done. The selected amulets are cleared after that, when their bonuses have already
            // been fetched.
            yield return SpawnAmuletsBonusesRoutine(_match3SceneSubmodule.GetAndCarryOutAmuletsSpawnBonuses(), onComplete);
            _match3Module.ClearSelectedAmulets();
        }
    }

    /// <summary>
    /// Uses the same test as the search for cells, so the number fits what a spawn at this moment
    /// could place.
    /// </summary>
    public int GetFreeForSpawnAmuletsBonusesSlotsCount() => _slots.All.Count(IsSlotAvailableForSpawnExtraBonus);

    /// <summary>The end comes only if each found a slot.</summary>
    public void SpawnExtraBonuses(List<ExtraBonusSpawnData> extraBonusSpawnDatas, float delayBetweenSpawn, Action? onComplete = null)
    {
        // Shared by the callbacks of all the routines below. With three bonuses and two cells it
        // stops at 2 and never equals 3, so onComplete isn't called.
        var finished = 0;
        var cells = FindCellsToSpawnBoosters(extraBonusSpawnDatas.Count);
        foreach (var (i, data) in extraBonusSpawnDatas.Index())
        {
            if (i >= cells.Count)
            {
                // Only the chip is kept. On the next try it appears with the amulet effect and
                // sound instead of its own, and the negative id keeps it from being reported as an
                // amulet's.
                _notSpawnedBonuses.Add((FAKE_TOKEN_ID, data.BaseChip));
                continue;
            }
            var flight = new Flight(
                data.SpawnEffect, data.FromPosition, _match3ResourcesProvider.SpawnFromExtraBonusSoundData, data.EffectDelay,
                data.DelayBetweenEffectAndSpawn);
            // The starts are staggered by index: with a delay of 0.2 the first three begin at 0,
            // 0.2 and 0.4 seconds.
            Routine.Start(InstantiateBombToSlotRoutine(data.BaseChip, cells[i], flight, i * delayBetweenSpawn, () =>
            {
                if (++finished == extraBonusSpawnDatas.Count)
                    onComplete?.Invoke();
            }));
        }
    }

    private void SpawnBonusesOnSessionProlongation(List<ExtraBonusSpawnData> extraBonusSpawnDatas) =>
        SpawnExtraBonuses(extraBonusSpawnDatas, 0);

    private void OnFieldBecameIdle(ILevelSession? session)
    {
        if (_notSpawnedBonuses.Count == 0)
            return;
        // The routine gets a copy, since it may put bonuses back into _notSpawnedBonuses while it
        // goes through its own list.
        List<(int, BaseChip)> bonuses = [.. _notSpawnedBonuses];
        _notSpawnedBonuses.Clear();
        Routine.Start(SpawnAmuletsBonusesRoutine(bonuses, null));
    }

    /// <summary>
    /// Returns at most cellsCount slots in random order, fewer or none if the field has no more.
    /// Needs a running session for its design.
    /// </summary>
    private List<Slot> FindCellsToSpawnBoosters(int cellsCount)
    {
        var cells = _slots.All.FindAll(IsSlotAvailableForSpawnExtraBonus);
        if (cells.Count == 0)
            Log.Info("#LevelRule# There is no matched slots to place amulets bombs");
        Randomness.Game.Shuffle(cells);
        // What a level places by itself may be there for a lesson.
        var placed = _sessionInfoModule.CurrentSessionInfo!.Design.slots.Where(slot => slot.Chip is not null).Select(slot => slot.position).ToHashSet();
        // OrderBy is stable and false sorts before true, so the shuffled order holds within both
        // groups. With two cells free of designed chips and three wanted, both are taken first and
        // the third is a random one that the design filled.
        return [.. cells.OrderBy(slot => placed.Contains(slot.position)).Take(cellsCount)];
    }

    /// <summary>
    /// Just an open, ordinary chip that isn't a bomb and isn't about to be destroyed may be
    /// replaced. Slots in the middle of a swap or already awaited by a spawner are left out, so
    /// that two bonuses don't meet in one slot.
    /// </summary>
    private bool IsSlotAvailableForSpawnExtraBonus(Slot slot) =>
        !slot.IsSwapping && slot.IsChipOpen() && !slot.IsTargetOfChipSpawner
        && slot.Chip is IDefaultChip and not IBomb and IDestroyable { IsMarkedForDestroy: false }
        && !slot.HasModifier(modifier => modifier is AmuletBombSpawnBlocker);

    private IEnumerator SpawnAmuletsBonusesRoutine(List<(int TokenId, BaseChip Bonus)> bonuses, Action? onComplete)
    {
        if (bonuses.Count == 0)
            yield break;
        var cells = FindCellsToSpawnBoosters(bonuses.Count);
        // There are never more cells than bonuses, so this is the number that will be placed. With
        // five bonuses and three cells the third landing calls onComplete, and the other two go to
        // the waiting list.
        var onTheirWay = cells.Count;
        yield return new WaitSeconds(_match3Settings.AmuletInitialSpawnDelay);
        foreach (var (i, (tokenId, bonus)) in bonuses.Index())
        {
            // Bonuses that are no amulet's have FAKE_TOKEN_ID, which is below zero, and raise no
            // event.
            if (tokenId >= 0)
                _match3SceneSubmodule.InvokeAmuletSpawned(tokenId);
            if (i >= cells.Count)
            {
                _notSpawnedBonuses.Add((tokenId, bonus));
                continue;
            }
            // The effect starts at the target slot itself, so it plays on the spot instead of
            // flying in.
            var flight = new Flight(
                _match3ResourcesProvider.SpawnFromAmuletEffect, cells[i].OrNone()?.Transform.Position ?? Vector3.Zero,
                _match3ResourcesProvider.SpawnFromAmuletSoundData, 0, _match3Settings.AmuletSpawnAnimationDelay);
            Routine.Start(InstantiateBombToSlotRoutine(bonus, cells[i], flight, 0, () =>
            {
                if (--onTheirWay == 0)
                    onComplete?.Invoke();
            }));
        }
    }

    /// <summary>
    /// Shows the effect, waits, then swaps the chip for the bonus. Each way out that the routine
    /// itself takes calls onComplete, because the callers count the calls to learn when all are
    /// done.
    /// </summary>
    private IEnumerator InstantiateBombToSlotRoutine(BaseChip template, Slot targetSlot, Flight flight, float startDelay, Action? onComplete)
    {
        if (startDelay > 0)
            yield return new WaitForSecondsStable(startDelay);
        if (targetSlot.Exists())
        {
            _hintController.HideMoveHint(false);
            // Marks the slot before the waiting begins, as the old chip stays in it until the
            // effect is over.
            targetSlot.SetChipSpawnerInThisSlot(this);
            _soundModule.PlaySound(flight.Sound);
            Play(flight, targetSlot);
        }
        if (flight.TimeToSpawn > 0)
            yield return new WaitSeconds(flight.TimeToSpawn);
        // The level may have ended or the slot may have gone during the waits, so both are checked
        // again before the field is changed.
        if (_sessionInfoModule.CurrentSessionInfo is not { rule: { } rule } || !targetSlot.Exists())
        {
            onComplete?.Invoke();
            yield break;
        }
        // The old chip has to leave before Add puts the bonus into the same slot. The hit carries
        // the reason Replacement and ignores the date of the last match.
        RemoveChip(targetSlot, new HitInfo(rule.MatchDate, HitReason.Replacement, ignoreLastMatchDate: true));
        var bonus = _match3Field.Add(template, targetSlot, ItemColor.Universal);
        // What lies beside the chip that went may go off. Whoever waits for a quiet field has to wait for that too.
        if (rule.Mode.CurrentValue == PlayingMode.Wait)
            rule.SetMode(PlayingMode.Matching);
        bonus.Animator?.Play(ContentAnimator.SPAWN_FROM_AMULET);
        // Ends early if the session ends or the bonus disappears, for instance when it is set off
        // during its animation. Without an animator the comparison with true fails and the loop
        // doesn't run.
        while (_sessionInfoModule.CurrentSessionInfo is not null && bonus.Exists()
            && bonus.Animator?.IsPlaying(ContentAnimator.SPAWN_FROM_AMULET) == true)
            yield return null;
        _hintController.ShowMoveHint();
        onComplete?.Invoke();
    }

    private void Play(Flight flight, Slot targetSlot)
    {
        // Without an effect there is nothing to show; the sound and the time until the spawn are
        // handled by the caller and stay the same.
        if (flight.Effect is not { } template)
            return;
        var effect = _content.Emit(template);
        effect.Delay = flight.Delay;
        effect.Transform.Position = flight.From;
        if (effect is NodeEffect nodeEffect)
            nodeEffect.SetTarget(targetSlot.Transform.Position);
        effect.Play();
    }

    private void RemoveChip(Slot slot, HitInfo hit)
    {
        // An empty slot matches neither case and is left as it is.
        switch (slot.Chip)
        {
            case ColorChip:
                // Color chips go through their own hitter, which takes over the hit together with
                // the detaching.
                _colorChipHitterWithSlotDetach.HitColorChipWithSlotDetach(slot, hit, true, true);
                break;
            case { } chip:
                // The order matters: listeners hear of the hit while the chip still lies in the
                // slot, and the hit is started before the chip is detached. The routine belongs to
                // the slot, not to the chip.
                slot.RemoveDelayedHit(hit);
                _match3SceneSubmodule.InvokeSlotContentPrepareToHit(chip, hit);
                slot.StartRoutine(chip.StartHit(hit, slot, isForceDestroyHit: false));
                slot.DetachContent(chip);
                break;
        }
    }

    /// <summary>What is seen and heard before a bonus appears.</summary>
    private sealed record Flight(IEffect? Effect, Vector3 From, ISoundData? Sound, float Delay, float TimeToSpawn);
}
