/*
 * Turns field events into positions gained or lost during the frame, and into marks on the
 * boomerangs whose own target is gone. The handlers end in Record, which starts one routine that
 * waits for the end of the frame. The routine then searches anew for the affected boomerangs and
 * empties the lists. WatchField starts this when the exploder is initialized, and
 * StopWatchingField ends it when the exploder is killed.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Watches the field while boomerangs fly, and turns them to better targets once a frame.</summary>
public sealed partial class BoomerangExploder
{
    /// <summary>
    /// A gain here concerns boomerangs whose explosion area does not cover it, since it may be a
    /// better target.
    /// </summary>
    private readonly List<Int2> _frameAddedDestroyableContentSlots = [];
    private readonly List<Int2> _frameAddedUndestroyableContentSlots = [];
    private readonly List<Int2> _frameDestroyedOrOffContentSlots = [];
    private bool _isWillRetargetBoomerangsOnEndOfFrame;

    private void WatchField()
    {
        // Left true by a kill in mid-wait, the flag would keep Record from starting a routine
        // again.
        _isWillRetargetBoomerangsOnEndOfFrame = false;
        ForgetFrame();
        var scene = Match3SceneSubmodule;
        scene.OnSlotContentPrepareToHit += OnSlotContentPrepareToHit;
        scene.OnSlotContentDestroyedEffectStarted += OnSlotContentDestroyedEffectStarted;
        scene.OnContentTurnOn += OnContentTurnOn;
        scene.OnContentTurnOff += OnContentTurnOff;
        scene.OnContentAddedToField += OnContentAddedToField;
        scene.OnContentGenerated += OnContentAddedToField;
        scene.OnContentOpenFromLouvers += OnContentAddedToField;
        scene.OnChipScattered += OnChipScattered;
        scene.OnDynamicSizeContentRemovedFromSlot += OnContentInSlotBecameNotTarget;
        scene.OnCustomSlotTargetContentReachZeroContentLifeInSlot += OnContentInSlotBecameNotTarget;
        scene.OnHiddenAreaDestroyed += OnHiddenAreaDestroyed;
        scene.OnAffectTargetGoalRealCountReachZero += OnAffectTargetGoalRealCountReachZero;
    }

    /// <summary>
    /// Has to mirror WatchField handler for handler; one left behind would still be called after
    /// the kill.
    /// </summary>
    private void StopWatchingField()
    {
        var scene = Match3SceneSubmodule;
        scene.OnSlotContentPrepareToHit -= OnSlotContentPrepareToHit;
        scene.OnSlotContentDestroyedEffectStarted -= OnSlotContentDestroyedEffectStarted;
        scene.OnContentTurnOn -= OnContentTurnOn;
        scene.OnContentTurnOff -= OnContentTurnOff;
        scene.OnContentAddedToField -= OnContentAddedToField;
        scene.OnContentGenerated -= OnContentAddedToField;
        scene.OnContentOpenFromLouvers -= OnContentAddedToField;
        scene.OnChipScattered -= OnChipScattered;
        scene.OnDynamicSizeContentRemovedFromSlot -= OnContentInSlotBecameNotTarget;
        scene.OnCustomSlotTargetContentReachZeroContentLifeInSlot -= OnContentInSlotBecameNotTarget;
        scene.OnHiddenAreaDestroyed -= OnHiddenAreaDestroyed;
        scene.OnAffectTargetGoalRealCountReachZero -= OnAffectTargetGoalRealCountReachZero;
    }

    private void OnSlotContentPrepareToHit(BaseSlotContent content, HitInfo hit)
    {
        // Content on its last life counts as lost when the hit is being prepared, so boomerangs
        // can turn away before it is gone. With 2 lives left it stays a target.
        if (content is { IsIndestructibleByHits: false, ContentLife: 1 })
            Lose(content, content.ParentSlot);
    }

    private void OnSlotContentDestroyedEffectStarted(BaseSlotContent content, HitInfo hit) => Lose(content, content.OrNone()?.ParentSlot);

    private void OnContentTurnOn(BaseSlotContent content) => Gain(content, content.OrNone()?.ParentSlot);

    private void OnContentTurnOff(Slot slot, BaseSlotContent content) => Lose(content, slot);

    private void OnChipScattered(BaseChip chip, Slot slot, BaseChip previousChip) => OnContentAddedToField(chip, slot);

    /// <summary>
    /// Content that no goal wants is ignored, which spares a search on its account.
    /// </summary>
    private void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (_boomerangCalculator.IsTargetContent(content))
            Gain(content, slot);
    }

    /// <summary>
    /// Marks no boomerang; IsAffected finds those whose explosion area holds the slot.
    /// </summary>
    private void OnContentInSlotBecameNotTarget(BaseSlotContent content, Slot slot) => Record(_frameDestroyedOrOffContentSlots, slot);

    private void OnHiddenAreaDestroyed(BaseHiddenArea area)
    {
        // Boomerangs that follow content are not marked here; they can still be affected through
        // the recorded slots.
        foreach (var data in _launchedStrikeEffectsData.Values)
            if (!data.Target.IsTargetSlotContent && area.OccupiedSlots.Contains(data.Target.TargetSlot))
                data.IsRetargetNeeded = true;
        foreach (var slot in area.OccupiedSlots)
            Record(_frameDestroyedOrOffContentSlots, slot);
    }

    private void OnAffectTargetGoalRealCountReachZero(AffectTargetGoal goal)
    {
        if (goal is not AttemptHitTargetGoal { Target: { } target })
            return;
        foreach (var slot in _slots.All)
            if (slot.GetEqualContent(target) is { } content)
                Lose(content, slot);
    }

    private void Gain(BaseSlotContent content, Slot? slot) =>
        Record(content is IDestroyable ? _frameAddedDestroyableContentSlots : _frameAddedUndestroyableContentSlots, slot);

    /// <summary>Nobody needs to fly to the content any more.</summary>
    private void Lose(BaseSlotContent content, Slot? slot)
    {
        if (slot is null)
            return;
        // A boomerang that follows content loses its target when that very content goes; one sent
        // to a slot, when its slot ignores hits. Targets under a hidden area are left alone.
        foreach (var data in _launchedStrikeEffectsData.Values)
            if (!IsInHiddenArea(data.Target)
                && (data.Target.IsTargetSlotContent ? data.Target.TargetContent == content : data.Target.TargetSlot.IsIgnoreHits))
                data.IsRetargetNeeded = true;
        Record(_frameDestroyedOrOffContentSlots, slot);
    }

    private static bool IsInHiddenArea(BoomerangTargetData target) => target.GetResultTargetSlot() is { IsUnderHiddenArea: true };

    private void Record(List<Int2> changes, Slot? slot)
    {
        // With nothing in flight there is nothing to turn, so changes are dropped and no routine
        // starts.
        if (_launchedStrikeEffectsData.Count == 0 || !slot.Exists())
            return;
        changes.Add(slot.position);
        if (!_isWillRetargetBoomerangsOnEndOfFrame)
            StartRoutine(RetargetLaunchedBoomerangsOnEndOfFrame());
    }

    private IEnumerator RetargetLaunchedBoomerangsOnEndOfFrame()
    {
        _isWillRetargetBoomerangsOnEndOfFrame = true;
        yield return WaitFrameEnd.Instance;
        _isWillRetargetBoomerangsOnEndOfFrame = false;
        // The copy settles who is affected before the first turn, as retargeting writes to the
        // same dictionary.
        foreach (var (strike, data) in _launchedStrikeEffectsData.Where(launched => IsAffected(launched.Value)).ToArray())
            RetargetLaunchedBoomerang(strike, data);
        ForgetFrame();
    }

    private bool IsAffected(LaunchedStrikeEffectData data)
    {
        var target = data.Target;
        // For an explosion area of (3,3) and (3,4), a destroyable gain at (7,1) calls for a new
        // search and one at (3,4) does not, while a loss at (3,4) does unless the target is under
        // a hidden area. Targets without an explosion area depend on the mark alone.
        return data.IsRetargetNeeded
            || target.ExplosionArea.Count > 0
            && (target.IsAnyOfPositionsOutsideExplosionArea(_frameAddedDestroyableContentSlots)
                || target.HasExplosionAreaAnyOfPositions(_frameAddedUndestroyableContentSlots)
                || !IsInHiddenArea(target) && target.HasExplosionAreaAnyOfPositions(_frameDestroyedOrOffContentSlots));
    }

    private void RetargetLaunchedBoomerang(StrikeEffect strike, LaunchedStrikeEffectData data)
    {
        BoomerangTargetProvider provider = GetPatternTargetProvider() as BoomerangTargetProvider ?? _boomerangPointTargetProvider;
        // Its own flight is taken out of the counts first, or the weighing would treat the present
        // target as already struck by it. SetupStrikeEffect or the last branch adds it again.
        AddCountBoomerangsFlyingToTarget(data.Target, -1);
        provider.RecalculateMatrices();
        // A lost target gives way to any candidate, a sound one only to a better. Without a
        // candidate the old target stays, and so does its mark, which brings another try at the
        // next search.
        if (GetTargets(_explodedSlot.Chip) is [var candidate, ..] && (IsTargetLost(data) || IsWorthMore(provider, candidate, data.Target)))
            SetupStrikeEffect(strike, candidate, data.HitInfo);
        else
            AddCountBoomerangsFlyingToTarget(data.Target, 1);
    }

    private static bool IsTargetLost(LaunchedStrikeEffectData data) =>
        data.IsRetargetNeeded || data.Target.IsTargetContentMissed || data.Target.IsTargetContentTurnedOff || data.Target.IsTargetContentDestroying;

    private bool IsWorthMore(BoomerangTargetProvider provider, BoomerangTargetData candidate, BoomerangTargetData current)
    {
        // Positions outside the field cannot be looked up in the grids, so here the candidate wins
        // unweighed.
        if (current.GetResultTargetSlot() is not { } currentSlot || !_boomerangCalculator.IsInFieldRect(currentSlot.position))
            return true;
        var pattern = (SecondChip as ChipWithPattern)?.BlowPattern;
        var newWeight = provider.GetFlyToPointWeight(_explodedSlot.position, candidate.TargetSlot.position, pattern, out var newLowered);
        var oldWeight = provider.GetFlyToPointWeight(_explodedSlot.position, currentSlot.position, pattern, out var oldLowered);
        return newWeight > oldWeight || newWeight == oldWeight && newLowered < oldLowered;
    }

    private void ForgetFrame()
    {
        _frameAddedDestroyableContentSlots.Clear();
        _frameAddedUndestroyableContentSlots.Clear();
        _frameDestroyedOrOffContentSlots.Clear();
    }
}
