/*
 * Draws a line into its head and scatters chips for each lost piece. A piece, the tail included,
 * slides under the head before it is destroyed. PlayPieceViewDestroying starts the scattering
 * beside the pull and doesn't wait for it; when the scatterer calls back, OnScattered sets the
 * start angle of the flights and changes the head's sorting for a while. SetupView remembers the
 * sorting to go back to.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A line that slides into its head, which throws out a chip for each piece.</summary>
public sealed class UskoJadeColumn : UskoCompositeLineBlocker
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private ScatterChipsParameters _scatterChipsParameters = new();

    /// <summary>In seconds. The line must not be gone by then.</summary>
    [Authored] private float _delayBetweenApplyHitAndScattering = 0;

    [Authored] private float _scatteringEffectStartInertiaAngle = 0;

    /// <summary>The head covers what comes out of it.</summary>
    [Authored] private string _headScatteringSortingLayer = "";

    [Authored] private int _headScatteringSortingOrder = 0;
    [Authored] private float _headScatteringSortingDuration = 0;
    [Authored] private IEffect? _startScatteringEffect = null;
    [Authored] private bool _needRotateStartScatteringEffectToViewRotation = false;
    private string _defaultHeadSortingLayer = "";
    private int _defaultHeadSortingOrder;

    protected override bool IsPieceViewDestroyingBeforePulling => false;

    protected override void SetupView()
    {
        base.SetupView();
        // Read while the picture is still untouched, because later the head may be showing its
        // scattering order.
        if (GetSpriteRendererFromHead(Head) is { } picture)
            (_defaultHeadSortingLayer, _defaultHeadSortingOrder) = (picture.SortingLayer, picture.SortingOrder);
    }

    protected override Routine PlayPieceViewDestroying()
    {
        StartRoutine(ScatterChipAfterDelay());
        return base.PlayPieceViewDestroying();
    }

    /// <summary>
    /// Not an iterator itself: the effect and the piece views start at the call, before the
    /// returned base routine makes its first step.
    /// </summary>
    protected override IEnumerator PullBodyAndTailPiecesToHead()
    {
        var effect = Content.EmitEffectAndPlay(_startScatteringEffect, ParentSlot?.Transform);
        if (_needRotateStartScatteringEffectToViewRotation)
            effect?.Transform.LocalRotation = new Vector3(0, 0, ColumnPiecesRotation);
        foreach (var piece in GetAllViewPieces())
            (piece.View as JadeColumnBodyPieceView)?.OnViewPulling(PullingColumnDuration);
        return base.PullBodyAndTailPiecesToHead();
    }

    protected override IEnumerator PlayTailDestroying()
    {
        // The base version only destroys the tail. With no body left, the pull first takes it from
        // slot 1 to slot 0.
        yield return PullBodyAndTailPiecesToHead();
        yield return base.PlayTailDestroying();
    }

    private IEnumerator ScatterChipAfterDelay()
    {
        yield return new WaitSeconds(_delayBetweenApplyHitAndScattering);
        _chipsScatterer.AddChipsToScatter(_scatterChipsParameters, ParentSlot!, SceneObject.Name, OnScattered);
    }

    private void OnScattered(List<StrikeEffect> flights)
    {
        foreach (var flight in flights)
            if (flight is DirectionBasedRocketEffect rocket)
                rocket.SetupStartInertia(_scatteringEffectStartInertiaAngle);
            else
                Log.Error(
                    $"#UskoJadeColumn# Unable to set start direction angle for scattering strike effect {flight} because this is not a DirectionBasedRocketEffect");
        // The scatterer calls back in its own time, and DestroyAllPieces may have cleared Head by
        // then.
        if (Head is not null)
            StartRoutine(ChangeScatteringHeadSortingRoutine());
    }

    private IEnumerator ChangeScatteringHeadSortingRoutine()
    {
        SetHeadSorting(_headScatteringSortingLayer, _headScatteringSortingOrder);
        yield return new WaitSeconds(_headScatteringSortingDuration);
        // Looks the head up anew, since a kill during the wait clears it.
        SetHeadSorting(_defaultHeadSortingLayer, _defaultHeadSortingOrder);
    }

    /// <summary>The head goes before the last chip has landed.</summary>
    private void SetHeadSorting(string sortingLayer, int sortingOrder)
    {
        // Head is checked first, so that a head that is gone ends this quietly and
        // GetSpriteRendererFromHead logs no error for it.
        if (Head is null || GetSpriteRendererFromHead(Head) is not { } picture)
            return;
        picture.SortingLayer = sortingLayer;
        picture.SortingOrder = sortingOrder;
    }

    /// <summary>
    /// Null, with an error logged, for a missing head as well as for a view of another kind.
    /// </summary>
    private static SpriteRenderer? GetSpriteRendererFromHead(UskoColumnHead? head)
    {
        if (head?.View is SpriteSlotContentView view)
            return view.SpriteRenderer;
        Log.Error($"#UskoJadeColumn# Unable to get sprite renderer from head {head} because head view is not a SpriteSlotContentView");
        return null;
    }
}
