using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The usual view of a content with layers.</summary>
public class SlotContentSkeletalMultilayerView : GenericSlotContentSkeletalMultilayerView<StepSkeletalMultiLayerView>;
