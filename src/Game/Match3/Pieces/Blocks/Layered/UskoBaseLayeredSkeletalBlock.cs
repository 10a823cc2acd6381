/*
 * Supplies the layered base with its views from an authored array, waits for the present layer's
 * glitter, and disposes of these views when the scene object is destroyed.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A layered obstacle with a figure for each layer.</summary>
public abstract class UskoBaseLayeredSkeletalBlock : UskoBaseLayeredDestroyableBlock
{
    [Authored] private StepSkeletalMultiLayerView[] _idolStepSkeletalMultiLayerView = [];

    protected override IReadOnlyList<StepChangeLayerView> StepChangeLayerViews => _idolStepSkeletalMultiLayerView;

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        yield return PlayLayerGlitting();
        // Also reached when PlayLayerGlitting has nothing to play, so the caller gets its callback
        // either way.
        onComplete?.Invoke();
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        foreach (var view in _idolStepSkeletalMultiLayerView)
            view.Dispose();
    }
}
