/*
 * Carries a hit from StartHit to the end of the move. StartHit counts the step and takes over the
 * slot of the next rainbow at once, while ApplyHit waits for its turn and then lets Step remove
 * that rainbow, set the shared Layer and start the routines that move the magnet and fade the
 * rainbow. Both magnets work on one _rainbows list, the drain magnet from its front and the other
 * from its back. _magnetAdvance rises in StartHit and falls after Step, so it says how many
 * rainbows ahead the owned slot lies.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How hits pull the magnet along its rainbow. It owns the next slot at once, and moves there when the hit is applied.</summary>
public sealed partial class UskoMagnet
{
    /// <summary>The share of a move after which the magnet can be hit in its new slot.</summary>
    private const float ENOUGH_TO_RECEIVE_HITS_VISUALLY_SLOT_OCCUPATION_RATIO = 0.55f;

    [Authored] private ITweenSequenceData? _moveTween = null;
    [Authored] private float _moveDuration = 0.3f;
    [Authored] private IEffect? _moveEffect = null;
    [Authored] private float _tailHideDuration = 0.1f;
    [Authored] private float _connectedRainbowHideDelay = 0;
    [Authored] private float _connectedRainbowHideDuration = 0.2f;
    [Authored] private float _connectedRainbowHideOnLastHitDuration = 0.2f;

    /// <summary>Steps that have begun and are not applied yet.</summary>
    private int _magnetAdvance;

    /// <summary>
    /// False from the moment a new slot is taken until StandInSlotLater finds no step pending;
    /// meanwhile IsHitValid lets through only hits of a BoomerangExploder.
    /// </summary>
    private bool _isVisuallyInLastMoveSlot = true;
    private bool _isApplyHitProcessing;
    private bool _isMoving;
    private double _lastApplyHitStartTime;

    public override bool IsAffectedByHitOrDestroying => base.IsAffectedByHitOrDestroying || _isApplyHitProcessing;

    protected override bool IsRepeatedHitsValid => false;

    /// <summary>
    /// Each pending step of either magnet has one rainbow set aside for it. With Layer 3 and one
    /// step pending on each side, 1 + 1 &lt; 3 admits another hit; after it, 3 &lt; 3 refuses the
    /// next.
    /// </summary>
    public override bool IsHitValid(HitInfo hit, Slot slot) =>
        base.IsHitValid(hit, slot)
        && (_isVisuallyInLastMoveSlot || hit.Exploder is BoomerangExploder)
        && _magnetAdvance + (_otherMagnet?._magnetAdvance ?? 0) < Layer;

    public override IEnumerator StartHit(HitInfo hit, Slot slot, bool isForceDestroyHit)
    {
        _magnetAdvance++;
        TakeNextSlot();
        return base.StartHit(hit, slot, isForceDestroyHit);
    }

    protected override void StartLayerDamageProcess(Slot slot)
    {
        base.StartLayerDamageProcess(slot);
        // ParentSlot may differ from the slot that was hit, because StartHit has already moved the
        // magnet on, so the mark of the slot it owns now is worked out anew.
        ParentSlot?.RecalculateMarkForDestroy();
    }

    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        var life = Life;
        // Hits are applied one by one and at least _moveDuration apart. With 0.3 seconds, a hit
        // that comes 0.2 seconds after the last start still waits 0.1. A changed Life means that
        // the magnet of this hit is gone, so the routine ends without touching the state of the
        // new life.
        while (life == Life && (_isApplyHitProcessing || GameTime.Scaled.Now < _lastApplyHitStartTime + _moveDuration))
            yield return null;
        if (life != Life)
            yield break;
        _isApplyHitProcessing = true;
        _lastApplyHitStartTime = GameTime.Scaled.Now;
        if (_moveEffect is not null)
            Content.EmitEffectAndPlay(_moveEffect, Transform);
        Step();
        _magnetAdvance--;
        StartRoutine(StandInSlotLater());
        yield return ApplyEmptyHit(hit, startHitTime);
        if (life != Life)
            yield break;
        _isApplyHitProcessing = false;
        if (Layer < 1 && !_isFieldExplosionStarted && _otherMagnet is { } other)
            Meet(other);
    }

    /// <summary>The so many-th rainbow, counted from this magnet.</summary>
    private RainbowElementPathData? FindRainbow(int advance) =>
        advance < 1 || advance > _rainbows.Count ? null : _rainbows[_isDrainMagnet ? advance - 1 : ^advance];

    private void TakeNextSlot()
    {
        // With two steps pending on the drain magnet, advance 2 finds _rainbows[1] and takes its
        // slot, and the rainbow at index 0 is attached again to the slot just left. The first Step
        // then removes index 0, and what was second becomes the next.
        if (FindRainbow(_magnetAdvance) is { } next)
        {
            next.RainbowSlot.DetachContent(next.Rainbow);
            GoToSlot(next.RainbowSlot);
            _isVisuallyInLastMoveSlot = false;
        }
        // Nothing may fall where the magnet still has to pass.
        if (FindRainbow(_magnetAdvance - 1) is { } passed && passed.Rainbow.Exists())
            passed.RainbowSlot.AttachContent(passed.Rainbow);
    }

    private void GoToSlot(Slot slot)
    {
        ParentSlot?.DetachContent(this);
        ParentSlot?.RemoveContentFromNestedBlockers(this);
        ParentSlot = slot;
        slot.AttachContent(this);
        SceneObject.SetParent(slot.SceneObject);
    }

    private void Step()
    {
        if (FindRainbow(1) is { } next)
        {
            // The removal comes first because EatRainbow, TurnToRainbow and Layer go by what
            // remains of the list.
            _rainbows.Remove(next);
            next.RainbowSlot.DetachContent(next.Rainbow);
            next.RainbowSlot.RemoveContentFromNestedBlockers(next.Rainbow);
            StartRoutine(EatRainbow(next.Rainbow));
            StartRoutine(MoveTo(next.RainbowSlot));
            if (_rainbows.Count == 0 && _otherMagnet is { } other)
                other.StartRoutine(other.MoveInSlotOnLastHit(next.RainbowSlot));
        }
        TurnToRainbow();
        Layer = _rainbows.Count;
        OnChangeLayer(Layer);
    }

    private IEnumerator StandInSlotLater()
    {
        yield return new WaitSeconds(_moveDuration * ENOUGH_TO_RECEIVE_HITS_VISUALLY_SLOT_OCCUPATION_RATIO);
        // With a move of 0.3 seconds this comes after 0.165. A step still pending leaves the flag
        // as it is, and the call made for that step sets it later.
        _isVisuallyInLastMoveSlot |= _magnetAdvance < 1;
    }

    private IEnumerator MoveTo(Slot slot)
    {
        if (_moveTween is null)
        {
            Log.Error("#UskoMagnet# Unable to play move tween because _moveTween is null!");
            yield break;
        }
        if (_moveTween.GetValueObject<TweenSwapValueObject>() is { } way)
            (way.Duration, way.To) = (new Duration(_moveDuration), slot.Transform.Position);
        _isMoving = true;
        HoldField();
        var tween = _moveTween.CreateTweenSequence(Transform).Play(0);
        while (!tween.IsComplete())
            yield return null;
        _isMoving = false;
        ReleaseField();
    }

    /// <summary>When the rainbow is eaten up, both magnets go to one slot.</summary>
    private IEnumerator MoveInSlotOnLastHit(Slot slot)
    {
        // A move of its own must end first, since _isMoving and the tween data serve one move at a
        // time.
        while (_isMoving)
            yield return null;
        GoToSlot(slot);
        HideTail();
        yield return MoveTo(slot);
    }

    /// <summary>The rainbow fades where the magnet passes, and the tail stays behind until it has.</summary>
    private IEnumerator EatRainbow(UskoMagnetRainbow rainbow)
    {
        var start = GameTime.Scaled.Now;
        _rainbowTailInstance?.SceneObject.SetParent(ParentSlot!.SceneObject);
        HideTail();
        yield return new WaitSeconds(_connectedRainbowHideDelay);
        var isLast = _rainbows.Count == 0 && _otherMagnet is not { _isMoving: true };
        // The wait can overrun the delay. The excess is passed on as time already elapsed, so a
        // fade that wakes 0.02 seconds late starts 0.02 seconds in.
        rainbow.HideSmoothlyByMagnetMove(
            _isDrainMagnet, (float)(GameTime.Scaled.Now - start) - _connectedRainbowHideDelay,
            isLast ? _connectedRainbowHideOnLastHitDuration : _connectedRainbowHideDuration, isLast);
        while (GameTime.Scaled.Now < start + _moveDuration)
            yield return null;
        rainbow.Kill();
        PutTailBack();
        TurnTail();
        if (_rainbows.Count == 0)
            _rainbowTailInstance?.SetMoveOnGradient(_rainbowTailHideGradient);
    }

    private void HideTail()
    {
        if (_rainbowTailInstance is { } tail)
            StartRoutine(tail.ChangeGradientSmoothly(_rainbowTailIdleGradient, _rainbowTailHideGradient, 0, _tailHideDuration));
    }
}
