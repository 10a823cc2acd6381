/*
 * Shortens a line from its far end while head and body stay where they are. SetupView lays a
 * mandible over the tail. For each shown hit PlayPieceViewDestroying runs PlayTailDestroying,
 * which destroys the tail, makes the last body piece the new one and then moves the mandible on by
 * one slot. The base class waits for the returned routine before it shows the next hit.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A line that is eaten up from its tail.</summary>
public sealed class UskoColumn : UskoCompositeLineBlocker
{
    [Authored] private UskoColumnMandible _mandibleOriginal = null!;

    /// <summary>In seconds, from the hit to the bite.</summary>
    [Authored] private float _mandiblePullingDelay = 0;

    private UskoColumnMandible? _mandible;
    private bool _isMandiblePulling;

    protected override float PieceViewDestroyingDelay => _mandiblePullingDelay;

    /// <summary>Who is busy eating has no time for it.</summary>
    public override IEnumerator StartGlitting(Action? onComplete)
    {
        // A skipped hint still reports its end, so a caller that waits for onComplete goes on.
        if (_isMandiblePulling || BodyPieces.Exists(piece => piece.View.IsAnimationPlayed(AnimationType.OnHitAnimation)))
            onComplete?.Invoke();
        else
            yield return base.StartGlitting(onComplete);
    }

    protected override void SetupView()
    {
        base.SetupView();
        _mandible = CreateColumnPieceView(_mandibleOriginal, Layer, ColumnBody);
    }

    protected override IEnumerable<UskoColumnPieceView> GetAllViewPieces() =>
        _mandible is null ? base.GetAllViewPieces() : base.GetAllViewPieces().Append(_mandible);

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        foreach (var piece in GetAllViewPieces())
            if (piece != _mandible && (piece == Tail || !piece.TryPlayHitAffect()))
                piece.View.OnViewHit(M3Settings.HitFirstStageDuration, null);
    }

    protected override void PlayDestroyingSegmentReaction()
    {
        // The shake belongs to the hit reaction here, because the override of
        // PlayPieceViewDestroying leaves out the one in the base version.
        base.PlayDestroyingSegmentReaction();
        PlayColumnShakingTweens();
    }

    protected override Routine PlayPieceViewDestroying() => StartRoutine(PlayTailDestroying());

    /// <summary>The last piece of the body is the next tail.</summary>
    protected override IEnumerator PlayTailDestroying()
    {
        DestroyPiece(Tail);
        Tail = BodyPieces.LastOrDefault();
        if (Tail is null)
        {
            _mandible?.PlayLastPullingTween(PullingColumnDuration);
            yield return new WaitSeconds(PullingColumnDuration);
            DestroyPiece(_mandible);
            _mandible = null;
            yield break;
        }
        BodyPieces.Remove(Tail);
        yield return PlayPullingMandibleTowardsHeadTween();
    }

    protected override void DestroyAllPieces()
    {
        base.DestroyAllPieces();
        // Only after the base call, which reaches the mandible through GetAllViewPieces.
        _mandible = null;
        _isMandiblePulling = false;
    }

    private IEnumerator PlayPullingMandibleTowardsHeadTween()
    {
        _isMandiblePulling = true;
        _mandible?.PlayPullingTween(PullingColumnDuration);
        yield return new WaitSeconds(PullingColumnDuration);
        _isMandiblePulling = false;
        // With three slots behind the head, the first hit leaves one body piece, so the mandible
        // goes to slot 1 + 1 = 2, onto the new tail.
        _mandible?.Transform.LocalPosition = GetColumnPieceViewLocalPosition(BodyPieces.Count + 1);
        _mandible?.ResetTweenTargetTransformLocalPosition();
    }
}
