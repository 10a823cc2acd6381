using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Falls among the chips, and has a figure for each of its layers.</summary>
public class UskoDestroyableLayeredSkeletalChip : UskoBaseLayeredChip, IDestroyable
{
    [Authored] private StepSkeletalMultiLayerView[] _stepSkeletalMultiLayerViews = [];

    /// <summary>All figures. Hidden once the effect of the end plays.</summary>
    [Authored] private SceneObject _view = null!;

    public bool IsMarkedForDestroy { get; set; }

    protected override StepChangeLayerView[] StepChangeLayerViews => _stepSkeletalMultiLayerViews;

    public override void ApplyVisualChange(float progress)
    {
        if (_stepSkeletalMultiLayerViews.ElementAtOrDefault(Layer - 1)?.AnimationContainer.Animation is SkeletonRenderer figure)
            figure.Color = figure.Color with { A = float.Lerp(GenerationStartAlpha, 1, Math.Clamp(progress, 0, 1)) };
    }

    public virtual IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        PlayAnimation(ContentAnimator.DESTROYING);
        return PlayLayerDestroy(_stepSkeletalMultiLayerViews.FirstOrDefault());
    }

    protected override void SetActiveView(bool isActive) => _view.SetActive(isActive, "the chip bursts");

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        foreach (var view in _stepSkeletalMultiLayerViews)
            view.Dispose();
    }
}
