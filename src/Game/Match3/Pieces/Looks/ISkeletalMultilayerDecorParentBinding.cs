namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A view of several layers that knows what hangs on which.</summary>
public interface ISkeletalMultilayerDecorParentBinding
{
    /// <summary>Layers count from 1.</summary>
    bool TryGetDecorLayerIndexForParentTransform(Transform decorParent, out int layer);
}
