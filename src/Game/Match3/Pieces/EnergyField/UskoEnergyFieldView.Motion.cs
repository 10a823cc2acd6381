/*
 * Plays the field's answers to taps, hits and destruction as tween sequences on authored
 * transforms, with effects placed in world space. The hit shake and the final move share
 * _shakeSequence, and StopShakeTween clears it before either of them starts. The first last-stage
 * hit sets _isLastStage, which makes the shake repeat and keeps later hits from starting another.
 * PlayDestroyPresentationRoutine takes the rim and the veil apart and is stepped over several
 * frames by its caller.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How the field answers taps and hits, and how it ends.</summary>
public sealed partial class UskoEnergyFieldView
{
    [Authored] private Transform? _tapViewTransform = null;
    [Authored] private ITweenSequenceData? _tapViewTween = null;
    [Authored] private IEffect? _centerTapExplEffect = null;
    [Authored] private Transform? _shakeViewTransform = null;
    [Authored] private ITweenSequenceData? _shakeHitViewTween = null;
    [Authored] private ITweenSequenceData? _shakeLastHitViewTween = null;
    [Authored] private ITweenSequenceData? _moveToCenterViewTween = null;
    [Authored] private IEffect? _desctuctionExplEffect = null;
    [Authored] private ITweenSequenceData? _hitPartTween = null;
    [Authored] private ITweenSequenceData? _hitBackTween = null;

    /// <summary>One more hit would end the field, which trembles from now on.</summary>
    private bool _isLastStage;

    private ITweenSequence? _shakeSequence;

    public async ValueTask PlayHitShakeViewAsync(bool isLastStage)
    {
        // The repeating shake already runs, so a further hit has nothing to add and must not start
        // a second loop.
        if (_isLastStage)
            return;
        _isLastStage = isLastStage;
        if (isLastStage)
            PlayFieldBorderReactionAnimation(isLoopEffect: true);
        // An ordinary hit passes through once. The last stage shakes again and again until the
        // area is gone or marked for destruction.
        do
        {
            StopShakeTween();
            _shakeSequence = Play(_isLastStage ? _shakeLastHitViewTween : _shakeHitViewTween, _shakeViewTransform);
            // The local copy ties the wait to this very shake, even if another call replaces the
            // field meanwhile. A null sequence counts as complete.
            var shake = _shakeSequence;
            await Wait.Until(() => shake?.IsComplete() != false, DestroyToken);
        }
        while (isLastStage && HiddenArea is { IsMarkedForDestroy: false });
    }

    public void PlayFieldTapReactionAnimation(Slot? tapCellSlot)
    {
        Play(_tapViewTween, _tapViewTransform);
        // Without a slot the effect hangs on the view root. With one, the null parent makes
        // ShowEffect use the scene folder.
        ShowEffect(_centerTapExplEffect, GetTapExplWorldPosition(tapCellSlot), tapCellSlot is null ? _viewRoot : null);
        PlayFieldBorderReactionAnimation(isLoopEffect: false);
    }

    public void PlayDestroyEffect()
    {
        // Stopping the shake first puts the view back at its local zero, so the move to the centre
        // starts from rest.
        StopShakeTween();
        _shakeSequence = Play(_moveToCenterViewTween, _shakeViewTransform);
        ShowEffect(_desctuctionExplEffect, ComputeHiddenAreaCenterWorld());
    }

    /// <summary>The rim flies apart and the veil is gone.</summary>
    public IEnumerator PlayDestroyPresentationRoutine()
    {
        var tiles = FindTilesInOrder();
        var parts = new List<ITweenSequence?>();
        foreach (var (_, tile) in tiles)
        {
            if (tile.ViewData is not { } viewData)
                continue;
            // Show tweens still running on the lamps would compete with the hit tween started on
            // the same transforms below.
            viewData.StopAllShowTween();
            viewData.EmittedLastHitReactionBorderEffect.OrNone()?.Stop();
            foreach (var part in viewData.HideOnHitTargets.Concat(viewData.HideOnLastHitTargets))
                parts.Add(Play(_hitPartTween, part.Transform));
        }
        // The veil starts together with the parts but is awaited last, so the rim effects appear
        // as soon as the parts are done, even while the veil still moves.
        var veil = Play(_hitBackTween, BackgroundSpriteRenderer?.Transform);
        yield return new WaitWhile(() => parts.Exists(part => part?.IsComplete() == false));
        // With no _energyField the tile list is empty, so the null-forgiving access below is never
        // reached.
        foreach (var (slot, _) in tiles)
            if (_energyField!.TryGetBoundaryTileIndex(slot, out var index))
                ShowEffect(_borderData.Find(data => data.Type == index).DestroyEffect, slot.Transform.Position);
        yield return new WaitWhile(() => veil?.IsComplete() == false);
    }

    /// <summary>
    /// Gives null for a missing tween and for a missing or inactive target, so callers must treat
    /// null as nothing to wait for.
    /// </summary>
    private static ITweenSequence? Play(ITweenSequenceData? tween, Transform? target) =>
        target is { SceneObject.IsActive: true } ? tween?.CreateTweenSequence(target).MonitorTargetDestruction(isComplete: true).Play(0) : null;

    private void StopShakeTween()
    {
        _shakeSequence?.Stop();
        _shakeSequence = null;
        // A sequence stopped midway can leave the view displaced, so its rest position is restored
        // by hand.
        if (_shakeViewTransform is not null)
            _shakeViewTransform.LocalPosition = Vector3.Zero;
    }

    /// <summary>A tap on the rim is answered from half a slot further inside.</summary>
    private Vector3 GetTapExplWorldPosition(Slot? slot)
    {
        if (slot is null || HiddenArea is not { } area)
            return slot?.Transform.Position ?? ComputeHiddenAreaCenterWorld();
        var place = slot.position - area.LeftBottomSlotPosition;
        return slot.Transform.Position + new Vector3(GetStepInside(place.x, area.SizeX), GetStepInside(place.y, area.SizeY), 0) * Match3Settings.SlotSize / 2;

        // Gives 1 at the low edge, -1 at the high edge and 0 between. With size 3, places 0, 1 and
        // 2 give 1, 0 and -1. With size 1 both edges coincide and the result is 0.
        static int GetStepInside(int place, int size) => (place == 0 && size > 1 ? 1 : 0) - (place == size - 1 && size > 1 ? 1 : 0);
    }

    private Vector3 ComputeHiddenAreaCenterWorld()
    {
        if (HiddenArea is not { } area)
            return Transform.Position;
        // The far corner is size minus one away from the first slot. A width of 4 from x = 2 ends
        // at 5, and the centre lies midway between those two slots.
        var last = area.LeftBottomSlotPosition + new Int2(area.SizeX - 1, area.SizeY - 1);
        return (_match3Field.GetPositionByCoord(area.LeftBottomSlotPosition) + _match3Field.GetPositionByCoord(last)) / 2;
    }
}
