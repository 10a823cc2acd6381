/*
 * Wraps a chip in layered ice and fades the particles of that ice in while the piece appears.
 * OnWake records the authored alpha of each particle system below the scene object.
 * ApplyVisualChange blends from the start alpha, which Initialize reads from the settings, towards
 * the recorded one, and ResetAppearing puts the recorded values back.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Ice around a chip. It falls with the chip and comes into view with it.</summary>
public sealed class UskoIceBlock : UskoBaseLayeredDestroyableColoredBlocker, ICarpetFillableContent
{
    [Authored] private StepSkeletalMultiLayerView[] _stepLayerViews = [];

    /// <summary>The opacity that the particles of the ice are authored with.</summary>
    private readonly Dictionary<Particles, float> _particleSystemsAlphaMap = [];

    private float _generationStartAlpha;

    public override BaseSlotContent? AttachedToContent
    {
        get => base.AttachedToContent;
        set
        {
            // The flag goes to the chip being left, so this has to run before the base setter
            // replaces it. Swapping one chip directly for another doesn't set it.
            if (value is null && base.AttachedToContent is BaseChip chip)
                chip.IsScalingInFalling = true;
            base.AttachedToContent = value;
        }
    }

    public override bool IsChipBound => true;

    public override bool CanBeFilledWithGravity => true;

    public bool CanFillSlotWithCarpet => IsDestroying;

    protected override IReadOnlyList<StepChangeLayerView> StepChangeLayerViews => _stepLayerViews;

    public override void Initialize()
    {
        base.Initialize();
        _generationStartAlpha = M3Settings.GenerationStartAlpha;
    }

    public override void ApplyVisualChange(float progress)
    {
        if (CurrentView is not { } view)
        {
            // A missing view is reported only while layers remain; at layer 0 the method just
            // returns.
            if (Layer > 0)
                Log.Error("#Ice#View is null");
            return;
        }
        if (view.Container is not { } container)
            return;
        // Progress is clamped to 0..1. With a start alpha of 0.2 and a recorded alpha of 0.8,
        // progress 0.5 gives 0.5. A system that wasn't there on wake counts as authored with 1.
        foreach (var particles in container.GetComponentsInChildren<Particles>(includeInactive: true))
            Fade(particles, float.Lerp(_generationStartAlpha, _particleSystemsAlphaMap.GetValueOrDefault(particles, 1), Math.Clamp(progress, 0, 1)));
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        yield return PlayLayerGlitting();
        onComplete?.Invoke();
    }

    protected override void OnWake()
    {
        base.OnWake();
        foreach (var particles in SceneObject.GetComponentsInChildren<Particles>(includeInactive: true))
            _particleSystemsAlphaMap[particles] = particles.Color.A;
    }

    protected override void ResetAppearing()
    {
        foreach (var (particles, alpha) in _particleSystemsAlphaMap)
            Fade(particles, alpha);
        base.ResetAppearing();
    }

    private static void Fade(Particles particles, float alpha) => particles.Color = particles.Color with { A = alpha };
}
