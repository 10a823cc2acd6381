/*
 * Runs the blast of one sun. Init has to come first, as it stores the rule, the origin and the hit
 * that the later steps share. ExplodeAsync then locks the controls, waits for the field, reserves
 * its targets, sends the rays through Charge and strikes through Hit. However that ends, it lifts
 * the locks and kills the exploder, and OnKill disposes the strikes and releases the reservations.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A sun that goes off: waits for a quiet field, sends a ray to each target, and then hits them all at once.</summary>
public sealed class SunArtifactExploder : ILiveContent, IQueuedExploder
{
    [Inject] private SunArtifactTargetsGetter _sunArtifactTargetsGetter = null!;
    [Inject] private Match3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private GameCameraFieldShake _gameCameraFieldShake = null!;
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private SunArtifactStrike.Factory _strikeFactory = null!;
    [Authored] private HitReason _reservedHitReason = HitReason.SunArtifact;

    /// <summary>Seconds from one ray to the next.</summary>
    [Authored] private float _strikeEffectDelay = 0;

    [Authored] private float _strikeEffectLifeTime = 0;
    [Authored] private StrikeEffect _strikeEffect = null!;

    /// <summary>Seconds in which all targets glow.</summary>
    [Authored] private float _dealyBeforeHit = 0;

    [Authored] private IEffect? _hitEffect = null;
    [Authored] private ISoundData? _hitSound = null;

    /// <summary>Stays on a target from the ray to the hit.</summary>
    [Authored] private IEffect? _chargeEffect = null;

    [Authored] private ISoundData? _activationSound = null;
    private readonly List<SunArtifactStrike> _strikes = [];
    /// <summary>
    /// Claims on the target slots, held from their choice until OnKill.
    /// </summary>
    private readonly ReservedHits _reservedHits = new();
    private LevelRule _levelRule = null!;
    private IExploder? _parentExploder;
    private Transform _effectsParent = null!;
    private Vector3 _effectsPosition;
    /// <summary>
    /// One hit serves both to reserve a slot and to strike it, so the two match.
    /// </summary>
    private HitInfo _reservedHit;
    private SunArtifactStrikeData _strikeData = null!;

    public event Action? OnAllTargetsIsCharged;

    public IExploder? ParentExploder => _parentExploder;

    public void Init(HitInfo hitActivator, Slot parentSlot, Vector3 effectsPosition)
    {
        _parentExploder = hitActivator.Exploder;
        _effectsParent = parentSlot.Transform;
        _effectsPosition = effectsPosition;
        // Needs a running session with a rule; neither is checked here.
        _levelRule = _sessionInfoModule.CurrentSessionInfo!.rule!;
        _reservedHit = new HitInfo(_levelRule.MatchDate, _reservedHitReason, parentSlot, ignoreLastMatchDate: true, exploder: this);
        // Comes after the parent, the rule and the hit are set, so that handlers find them ready.
        _match3SceneSubmodule.InvokeInitializeExploder(this, parentSlot);
        _strikeData = new SunArtifactStrikeData(_strikeEffect, _effectsParent, _effectsPosition, _strikeEffectLifeTime, _chargeEffect);
    }

    public async ValueTask ExplodeAsync(CancellationToken ct)
    {
        _sound.PlaySound(_activationSound);
        // The locks are taken before the wait, so that the player cannot stir up the field again
        // while it settles.
        _levelRule.AddInputLocker(this);
        _levelRule.AddBoostersButtonsLocker(this);
        _comeBackLocker.AddLocker(this);
        try
        {
            // Targets are picked only after this, since slots may still change their content while
            // things move.
            await Wait.While(IsAnythingElseActive, ct);
            // Nearest first; squared distances sort the same way without a root. The list fixes
            // the choice, so that reserving, charging and hitting use the same targets.
            var targets = _sunArtifactTargetsGetter.GetTargets()
                .OrderBy(target => Vector3.DistanceSquared(target.ViewCenter, _effectsPosition)).ToList();
            // All are claimed before the first ray leaves, because charging takes time: 4 targets
            // with a delay of 0.2 need at least 0.8 seconds.
            targets.ForEach(target => _reservedHits.Reserve(target.Slot, _reservedHit));
            await Charge(targets, ct);
            OnAllTargetsIsCharged?.Invoke();
            await Wait.Seconds(_dealyBeforeHit, cancellation: ct);
            // Only the glow goes here; the strikes themselves stay until OnKill.
            _strikes.ForEach(strike => strike.RemoveChargeEffect());
            Hit(targets);
            _gameCameraFieldShake.PlayShake();
        }
        finally
        {
            _levelRule.RemoveInputLocker(this);
            _levelRule.RemoveBoostersButtonsLocker(this);
            _comeBackLocker.RemoveLocker(this);
            _sound.StopSound(_activationSound, useFade: true);
            // Has to come after Hit, because it gives up the reservations.
            Kill();
        }
    }

    protected override void OnKill()
    {
        base.OnKill();
        // After a cancelled run this also ends rays that are still on their way.
        _strikes.ForEach(strike => strike.Dispose());
        _strikes.Clear();
        _reservedHits.Release();
        _match3SceneSubmodule.InvokeExploderKill(this);
    }

    /// <summary>Suns that go off together wait for each other in their queue, not here.</summary>
    private bool IsAnythingElseActive() => _levelRule.IsFieldSettling(
        exploder => exploder is not SunArtifactExploder,
        locker => locker is not UskoSunArtifact,
        slot => slot.Block is not UskoSunArtifact,
        content => content is not UskoSunArtifact);

    private async ValueTask Charge(List<Target> targets, CancellationToken ct)
    {
        foreach (var target in targets)
        {
            var strike = _strikeFactory.Create(_strikeData);
            strike.Initialize();
            strike.Launch(target);
            // Listed so that the arrival test, the removal of the glow and OnKill can all find it.
            _strikes.Add(strike);
            await Wait.Seconds(_strikeEffectDelay, cancellation: ct);
        }
        if (!AreAllReached())
            await Wait.Until(AreAllReached, ct);
    }

    /// <summary>
    /// True for an empty list, so a blast without targets does not get stuck in Charge.
    /// </summary>
    private bool AreAllReached() => _strikes.TrueForAll(strike => strike.IsTargetReached);

    private void Hit(List<Target> targets)
    {
        _sound.PlaySound(_hitSound);
        foreach (var (slot, center) in targets)
        {
            // Uses the centre noted when the target was chosen, and plays before the hit can
            // change the slot.
            Content.EmitEffectAndPlay(_hitEffect, slot.Transform, center);
            slot.TryHit(_reservedHit);
        }
    }
}
