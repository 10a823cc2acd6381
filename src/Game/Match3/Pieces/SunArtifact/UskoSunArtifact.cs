/*
 * Takes a sun from sleep to explosion. Setup reads its order and its charges and registers it with
 * SunArtifactsSystem, which calls DecrementCount as charges arrive. At zero, WakeUp shows the sun
 * and turns it on, and from then on hits are valid. The last hit locks the slots, then an exploder
 * is queued, and the destruction waits until it reports back. OnKill takes the locks off again.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// A sun that sleeps until it has got its charges. Awake, it takes hits, and with the last one it strikes everything on the field that hits can reach.
/// </summary>
public sealed class UskoSunArtifact : ExplodingMulticellularBlock, IBoomerangCustomSlotTargetProvider
{
    [Inject] private SunArtifactsSystem _sunArtifactsSystem = null!;
    [Inject] private QueuedExplodersSystem _queuedExplodersSystem = null!;
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private SunArtifactExploder _exploder = null!;

    /// <summary>From the lower left slot to where the strikes begin.</summary>
    [Authored] private Vector3 _effectsOffset = default;

    [Authored] private SceneObject _counterGo = null!;
    [Authored] private Transform _counterTransform = null!;
    [Authored] private WorldText _counterText = null!;
    [Authored] private IEffect? _counterDestroyEffect = null;
    [Authored] private IEffect? _raysShowEffect = null;
    [Authored] private float _delayBeforeShowRays = 0;
    /// <summary>
    /// Set by the callback of the exploder and awaited by DelayDestroyingRoutine.
    /// </summary>
    private bool _isExploded;

    /// <summary>The lower ones are charged first.</summary>
    public int Index { get; private set; }

    /// <summary>Charges that have not arrived yet.</summary>
    public int Count { get; private set; }

    public Transform CounterTransform => _counterTransform;

    protected override bool IsDelayDestroying => true;

    /// <summary>
    /// Null if the view is of another type; the animations are then skipped and the sun works on
    /// without them.
    /// </summary>
    private SunArtifactContentView? SunView => View as SunArtifactContentView;

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        // A missing parameter counts as 0, for the index as for the count.
        Index = info.TryGetParameter(LevelItemAttributes.INDEX, out var index) ? index.Int : 0;
        Count = info.TryGetParameter(LevelItemAttributes.COUNT, out var count) ? count.Int : 0;
        _counterGo.SetActive(true);
        ShowCount();
        // Has to follow the reading of Index and Count, because the system sorts by the one and
        // copies the other.
        _sunArtifactsSystem.AddArtifact(this);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.INDEX].Int = Index;
        // Writes the present state: a sun that began with 3 charges and received 1 is described
        // with 2.
        data[LevelItemAttributes.COUNT].Int = Count;
        return data;
    }

    public override bool IsHitValid(HitInfo hit, Slot slot) => base.IsHitValid(hit, slot) && IsTurnedOn;

    /// <summary>Nothing else may come into the slots of a sun that goes off.</summary>
    public override void PrepareToHit(HitInfo hit)
    {
        // A life of 1 means that this hit is the last. The sun itself is the key of all three
        // locks, and OnKill needs the same key to lift them.
        if (ContentLife == 1)
            foreach (var slot in OccupiedSlots)
            {
                slot.AddHitLocker(this);
                slot.AddSpawnLocker(this);
                _chipsScatterer.BlockScatteringToSlot(slot, isOnlyForUpSlotScatterers: false, this);
            }
        base.PrepareToHit(hit);
    }

    /// <summary>
    /// A sleeping sun reports no weight. IsLastHit holds from a life of 1 downwards, so with 2 it
    /// is still false.
    /// </summary>
    public BoomerangSlotTargetData GetBoomerangSlotTargetData(Slot slot) => new(
        ContentLife: ContentLife,
        IsLastHit: ContentLife < 2,
        IsIndestructibleByHits: !CanGetDamageByHits,
        TopContent: this,
        IsAllowIngredientPathWeight: true,
        HasWeight: IsTurnedOn,
        IsTargetSlotContent: true);

    /// <summary>A charge has arrived.</summary>
    public void DecrementCount()
    {
        // Keeps a surplus charge from pushing the count below 0 and from waking the sun a second
        // time.
        if (Count < 1)
            return;
        Count--;
        ShowCount();
        if (Count < 1)
            OnCountReachZero();
    }

    public void OnCountReachZero() => StartRoutine(WakeUp());

    public void PlayStrikeAnimation() => SunView?.OnViewStrike();

    protected override void OnBeforeDestroyingDelay()
    {
        base.OnBeforeDestroyingDelay();
        SunView?.PlayActivationAnimation();
        var exploder = Content.Emit(_exploder);
        // Subscribed before Init and the queue, so that no event of the exploder can be missed.
        exploder.OnAllTargetsIsCharged += OnAllTargetsIsCharged;
        exploder.Init(CurrentHit, ParentSlot!, ParentSlot!.Transform.Position + _effectsOffset);
        // The exploder may have to wait for others in the queue, so the end of the destruction
        // depends on the callback and not on a fixed time.
        _queuedExplodersSystem.EnqueueExploder(exploder, OnExploded);

        void OnExploded()
        {
            exploder.OnAllTargetsIsCharged -= OnAllTargetsIsCharged;
            _isExploded = true;
        }
    }

    protected override IEnumerator DelayDestroyingRoutine(double startDelayTime)
    {
        while (!_isExploded)
            yield return null;
        // Passes the present time instead of startDelayTime, so that the delay begins after the
        // explosion. If destruction began at second 10 and the explosion ended at 12, the base
        // counts from 12.
        yield return base.DelayDestroyingRoutine(GameTime.Scaled.Now);
    }

    protected override void OnKill()
    {
        foreach (var slot in OccupiedSlots)
        {
            // A slot can be gone before the sun is, and has no lock left to lift.
            if (!slot.Exists())
                continue;
            slot.RemoveHitLocker(this);
            slot.RemoveSpawnLocker(this);
            _chipsScatterer.UnblockScatteringToSlot(slot, isOnlyForUpSlotScatterers: false, this);
        }
        base.OnKill();
        // Otherwise the same object, used again, would not wait for its next explosion.
        _isExploded = false;
    }

    private void OnAllTargetsIsCharged() => SunView?.OnAllTargetsIsCharged();

    private void ShowCount() => _counterText.Value = $"{Count}";

    private IEnumerator WakeUp()
    {
        // Played before the counter is hidden, so that the effect takes over from a counter still
        // in sight.
        PlayAtCounter(_counterDestroyEffect);
        _counterGo.SetActive(false, "the sun has all its charges");
        SunView?.ShowSun();
        yield return new WaitSeconds(_delayBeforeShowRays);
        PlayAtCounter(_raysShowEffect);
        SunView?.ShowRays();
        // Comes last, since IsHitValid refuses hits until the sun is turned on; none can count
        // while the face is still opening.
        TurnOn();
    }

    private void PlayAtCounter(IEffect? effect) => Content.EmitEffectAndPlay(effect, ParentSlot!.Transform, _counterGo.Transform.Position);
}
