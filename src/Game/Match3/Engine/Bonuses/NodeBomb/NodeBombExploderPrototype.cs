/*
 * Leads the explosion of a colour bomb from start to end. Init takes over what the bomb supplies,
 * and Explode then starts ExplodeAsync, which picks and reserves the targets, sends the strikes,
 * waits for them, deals the hits and finally kills the exploder. Target locks, reservations and
 * closed slots are noted in collections, from which OnKill gives them back, so it serves after a
 * full run as well as after a break in the middle. A new kind of lock needs its release there too.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Strikes, charges and hits the targets colour by colour, or turns them into the partner's bonus.</summary>
public partial class NodeBombExploderPrototype : NodeBombExploder
{
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private ColorChipHitterWithSlotDetach _colorChipHitterWithSlotDetach = null!;
    [Inject] private ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    [Authored] private float _destroyingChipDelay = 0.1f;
    [Authored] private float _waitTargetsDuration = 0;
    [Authored] private float _secondColorActivationDelay = 0;
    [Authored] private List<GradientByColor> _rayTrailGradientsByColorData = [];
    [Authored] private Gradient? _defaultRayTrailGradient = null;
    [Authored] private float _targetSlotsHitsDelay = 0;
    [Authored] private float _spawnBonusInExploadedSlotDuration = 0.3f;
    [Authored] private ISoundData? _chargeChipsSound = null;
    [Authored] private ISoundData? _megaChargeChipsSound = null;
    [Authored] private ISoundData? _startSound = null;
    [Authored] private ISoundData? _megaStartSound = null;
    [Authored] private ISoundData? _strikeEffectSound = null;
    [Authored] private ISoundData? _megaStrikeEffectSound = null;
    [Authored] private ISoundData? _colorChipsDestroySound = null;
    [Authored] private ISoundData? _colorChipsMegaDestroySound = null;
    [Authored] private ISoundData? _secondActivationSound = null;

    /// <summary>Targets that take no hit and let no chip fall until the bomb is done with them.</summary>
    private readonly HashSet<Slot> _lockedTargets = [];

    /// <summary>Slots that nothing may fall into.</summary>
    private readonly HashSet<Slot> _closedSlots = [];

    private readonly ReservedHits _reservedHits = new();
    /// <summary>
    /// The partner itself, while _secondChipOriginal is the template from which its copies are
    /// spawned.
    /// </summary>
    private BaseChip? _secondChip;
    private BaseChip? _secondChipOriginal;
    private StrikeEffect? _strikeEffect;
    private IEffect? _chargeChipEffect;
    private IEffect? _chargeBonusEffect;
    private ExplosionSettings _explosionSettings = null!;
    private NodeBombActivationEffect? _activationEffect;
    private NodeBombActivationEffect? _activation;
    private NodeBomb _activatedBomb = null!;
    private HitInfo _hit;
    private HitInfo _hitToSpawnedBombs;
    private bool _isSlotFallingDisabledDuringMixing;
    /// <summary>
    /// Made anew in Init and cancelled when the exploder ends, which breaks off the waits of
    /// ExplodeAsync.
    /// </summary>
    private CancellationTokenSource? _cts;

    public override BaseChip? SecondChipOriginal => _secondChipOriginal;

    private bool IsSecondChipBomb => _secondChip is IBomb;

    private bool IsMega => Rule.IsMegaPinwheelEnabled;

    public override void Init(
        Slot explodedSlot, BaseChip? secondChip, LocalMixingConfig mixingConfig, StrikeEffect? strikeEffect,
        IEffect? chargeChipEffect, IEffect? chargeBonusEffect, IEffect? chipDestroyingEffect, ExplosionSettings explosionSettings,
        HitInfo hit, bool isSlotFallingDisabledDuringMixing, NodeBombActivationEffect? activationEffect, NodeBomb activatedBomb,
        bool needInvokeInitializeExploder)
    {
        ExplodedSlot = explodedSlot;
        _secondChip = secondChip;
        _secondChipOriginal = secondChip?.Original?.GetComponent<BaseChip>();
        _mixingConfig = mixingConfig;
        _strikeEffect = strikeEffect;
        _chargeChipEffect = chargeChipEffect;
        _chargeBonusEffect = chargeBonusEffect;
        _chipDestroyingEffect = chipDestroyingEffect;
        _explosionSettings = explosionSettings;
        _isSlotFallingDisabledDuringMixing = isSlotFallingDisabledDuringMixing;
        _activationEffect = activationEffect;
        _activatedBomb = activatedBomb;
        // Read before the next line puts this exploder into the hit.
        ParentExploder = hit.Exploder;
        _hit = hit with { Exploder = this };
        _hitToSpawnedBombs = _hit with { Reason = HitReason.BonusActivationByRemoveColorBomb };
        _cts = new CancellationTokenSource();
        if (needInvokeInitializeExploder)
            Match3SceneSubmodule.InvokeInitializeExploder(this, explodedSlot);
    }

    /// <summary>
    /// Returns at the first real wait; the rest runs on by itself, with failures handled in
    /// ExplodeOrEnd. Init has to come first, as it makes the token source.
    /// </summary>
    public override void Explode() => ExplodeOrEnd(_cts!.Token).Forget();

    /// <summary>
    /// Asks whether a hit could be reserved but reserves none, so there is nothing to give back
    /// afterwards.
    /// </summary>
    public override bool HasTargetsOnTapActivation() => GetSelectorTargets(null).Exists(
        slot => slot != ExplodedSlot && slot.Exists() && !slot.IsSwapping && slot.CanReserveDelayHit(_hit));

    protected override async ValueTask ExplodeAsync(CancellationToken cancellation)
    {
        var explodedSlot = ExplodedSlot!;
        var isMega = IsMega;
        _comeBackLocker.AddLocker(this);
        explodedSlot.AddSwapLocker(this);
        if (_isSlotFallingDisabledDuringMixing)
        {
            Close(explodedSlot);
            if (IsSecondChipBomb && _secondChip?.LastSlot is { } partnerSlot)
                Close(partnerSlot);
        }
        // Without a bonus as partner the own slot is hit with _hit at the end. With one it may get
        // a bonus instead, and SpawnBomb reserves the hit for that.
        if (!IsSecondChipBomb)
            TryReserve(explodedSlot, _hit);
        SoundModule.PlaySound(isMega ? _megaStartSound : _startSound);
        _activation = Content.EmitEffectAndPlay(_activationEffect, explodedSlot.Transform);

        var targets = GetTargets();
        var hadTargets = targets.Count > 0;
        // An empty first look is not final: the field may still be busy, so the bomb waits and
        // looks again after its activation. Targets found at first are already reserved and locked
        // and are not asked for twice.
        if (!hadTargets)
            await WaitForQuietField(cancellation);
        await WaitForActivation(cancellation);
        if (!hadTargets)
            targets = GetTargets();
        _activation?.PlayFirstActivation();
        // By now it has left its slot.
        Match3SceneSubmodule.InvokeColorBombTargetsSelected(_activatedBomb, _secondChip, targets.Count);
        Match3SceneSubmodule.InvokeBombCollectedExplodeInfo(explodedSlot, _slots.CollectDestroyChipsInfo(targets, explodedSlot));

        // Taken before the strikes go out, so that later waits count towards the charge: with 1.5
        // seconds to charge and 0.1 spent before the second activation, about 1.4 remain.
        var chargeStart = GameTime.Scaled.Now;
        var (chargeDuration, secondActivationDelay) = SendStrikes(targets);
        if (isMega)
        {
            await WaitFor(secondActivationDelay, cancellation);
            SoundModule.PlaySound(_secondActivationSound);
            _activation?.PlaySecondActivation();
        }
        await WaitFor((float)(chargeStart + chargeDuration - GameTime.Scaled.Now), cancellation);
        // The computed time may be too short for a strike that is still under way, and its target
        // would then be charged after the hits.
        if (IsAnyStrikeInFlight())
            await Wait.Until(() => !IsAnyStrikeInFlight(), cancellation);
        _activation?.PlayFinish();

        // With a bonus as partner the bomb's own slot joins the wave, unless another chip is in
        // it.
        if (IsSecondChipBomb && explodedSlot.Chip is null)
        {
            SpawnBomb(explodedSlot);
            _spawnedBombsTargets.Add(explodedSlot);
            await WaitFor(_spawnBonusInExploadedSlotDuration, cancellation);
        }
        if (_chargedColorChipsTargets.Count > 0)
            SoundModule.PlaySound(isMega ? _colorChipsMegaDestroySound : _colorChipsDestroySound);
        await WaitFor(_targetSlotsHitsDelay, cancellation);
        await HitTargets(explodedSlot, cancellation);

        Match3SceneSubmodule.InvokeNodeBombExplode(this);
        if (!IsSecondChipBomb)
            Match3SceneSubmodule.InvokeSlotAttemptToHitNearby(explodedSlot, _hit);
        Match3SceneSubmodule.InvokeSlotContentDestroyed(_activatedBomb, _activatedBomb.CurrentHit);
        // Closed slots open after the second stage of the hit, so nothing falls in before that.
        await WaitFor(M3Settings.HitSecondStageDuration, cancellation);
        OpenClosedSlots();
        // Kill also ends the activation effect, so it gets to play out first.
        await WaitForActivation(cancellation);
        Kill();
    }

    protected override void OnWake()
    {
        base.OnWake();
        foreach (var (color, gradient) in _rayTrailGradientsByColorData)
            _rayTrailGradientsByColor[color] = gradient;
    }

    /// <summary>Gives back whatever the explosion holds, however far it came.</summary>
    protected override void OnKill()
    {
        // Comes first, so that no wait goes on with what is being given back below.
        _cts?.Cancel();
        ForgetStrikes();
        _reservedHits.Release();
        foreach (var slot in _lockedTargets.ToArray())
            UnlockTarget(slot);
        // Goes before OpenClosedSlots, because it takes its slots out of _closedSlots, and so they
        // are not opened a second time.
        ReleaseRespawnSlots();
        OpenClosedSlots();
        ExplodedSlot.OrNone()?.RemoveSwapLocker(this);
        _comeBackLocker.RemoveLocker(this);
        _activation.OrNone()?.Kill();
        _activation = null;
        _spawnedBombs.Clear();
        _spawnedBombsTargets.Clear();
        _chargedColorChipsTargets.Clear();
        base.OnKill();
    }

    /// <summary>A level that closes in the middle takes everything with it that the explosion still wants to show.</summary>
    protected override void OnSceneObjectDestroyed()
    {
        _cts?.Cancel();
        base.OnSceneObjectDestroyed();
    }

    /// <summary>
    /// Zero or less completes at once, and the caller goes on without a pause.
    /// </summary>
    private static ValueTask WaitFor(float seconds, CancellationToken cancellation) =>
        seconds > 0 ? Wait.Seconds(seconds, cancellation: cancellation) : ValueTask.CompletedTask;

    private async ValueTask ExplodeOrEnd(CancellationToken cancellation)
    {
        try
        {
            await ExplodeAsync(cancellation);
        }
        catch (Exception exception) when (!cancellation.IsCancellationRequested)
        {
            // A failed explosion still has to free the field, and Kill does that. After a cancel
            // the filter leaves the exception alone, as the exploder is already ending.
            Log.Exception(exception);
            Kill();
        }
    }

    /// <summary>Each target keeps a place for the hit and waits for it.</summary>
    private List<Slot> GetTargets()
    {
        var targets = GetSelectorTargets(_secondChip);
        targets.Remove(ExplodedSlot!);
        // The test reserves as it goes: unfit slots are dropped before a hit is asked for, and fit
        // ones that refuse the hit are dropped too. The locks come after, for those that are left.
        targets.RemoveAll(slot => !IsTarget(slot) || !TryReserve(slot, _hit));
        targets.ForEach(LockTarget);
        return targets;
    }

    /// <summary>
    /// A slot in a swap counts if it holds the partner itself, and chips that the scatterer has
    /// among its targets are passed over.
    /// </summary>
    private bool IsTarget(Slot slot) =>
        slot.Exists() && slot.Chip is ColorChip chip && (!slot.IsSwapping || chip == _secondChip) && !_chipsScatterer.TargetColorChips.Contains(chip);

    private bool TryReserve(Slot slot, HitInfo hit)
    {
        if (!slot.TryReserveDelayHit(hit))
            return false;
        _reservedHits.Add(slot, hit);
        return true;
    }

    private async ValueTask WaitForQuietField(CancellationToken cancellation)
    {
        // With a duration of 0 the end is already reached and nothing is waited for; with 2 the
        // wait ends after 2 seconds or as soon as the field is quiet.
        var end = GameTime.Scaled.Now + _waitTargetsDuration;
        if (GameTime.Scaled.Now < end && IsAnythingElseActive())
            await Wait.Until(() => GameTime.Scaled.Now >= end || !IsAnythingElseActive(), cancellation);
    }

    /// <summary>
    /// Leaves out the exploder itself, its bomb and its slot; their own activity would otherwise
    /// keep the field busy until the time is up.
    /// </summary>
    private bool IsAnythingElseActive() => Rule.IsAnyActivityOnField(
        exploder => exploder != this, locker => locker != _activatedBomb, slot => slot != ExplodedSlot, content => content != _activatedBomb);

    private ValueTask WaitForActivation(CancellationToken cancellation) =>
        IsActivationPlaying() ? Wait.While(IsActivationPlaying, cancellation) : ValueTask.CompletedTask;

    private bool IsActivationPlaying() => _activation.Exists() && _activation.IsPlayableDirectorPlaying();

    private void LockTarget(Slot slot)
    {
        // Both locks name this exploder as their owner, and the set remembers the slot for OnKill
        // in case its hit never comes.
        slot.AddHitLocker(this);
        slot.AddGravityLocker(this);
        _lockedTargets.Add(slot);
    }

    private void UnlockTarget(Slot slot)
    {
        slot.RemoveHitLocker(this);
        slot.RemoveGravityLocker(this);
        _lockedTargets.Remove(slot);
    }

    private void Close(Slot slot)
    {
        slot.AddFallingInSlotLocker(this);
        _closedSlots.Add(slot);
    }

    private void OpenClosedSlots()
    {
        foreach (var slot in _closedSlots)
            slot.RemoveFallingInSlotLocker(this);
        _closedSlots.Clear();
    }

    /// <summary>The trail of strikes at one colour.</summary>
    public sealed record GradientByColor(ItemColor Color, Gradient? Gradient);
}
