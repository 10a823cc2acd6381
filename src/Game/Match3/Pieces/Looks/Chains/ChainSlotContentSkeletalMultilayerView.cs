using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>One of the layers of a chain.</summary>
public sealed class ChainSlotContentSkeletalMultilayerView : SlotContentSkeletalMultilayerView
{
    /// <summary>Shows the end of a layer that runs the other way.</summary>
    [Authored] private IEffect? _mirroredEffectDestroyingTemplate = null;

    public void OnViewDestroy(Action? onComplete, bool isMirrored)
    {
        if (!TryGetLayerView(Layer + 1, out var view))
            return;
        view.OnViewLayerDestroy(onComplete);
        if (view.EffectDestroyingTemplate is { } effect && (isMirrored ? _mirroredEffectDestroyingTemplate : effect) is { } shown)
            Content.EmitEffectAndPlay(shown, EmittingEffectsExceptDestroyingParentTransform);
    }
}
