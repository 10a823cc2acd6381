using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Throws chips over the field when its content is destroyed.</summary>
public sealed class OnDestroyingChipsScatterer : BaseMechanicLogic, IOnDestroyingChipsScatterer, IContentSpawner
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private ScatterChipsParameters _scatterChipsParameters = new();

    public int ScatteredChipsAmount => _scatterChipsParameters.ScatteredChipsAmount;

    public BaseSlotContent? SpawnedContent => _scatterChipsParameters.SpawnedChip;

    protected override void OnPlayDestroying()
    {
        if (SlotContent?.ParentSlot.OrNone() is { } slot)
            _chipsScatterer.AddChipsToScatter(_scatterChipsParameters, slot, SlotContent.SceneObject.Name);
    }
}
