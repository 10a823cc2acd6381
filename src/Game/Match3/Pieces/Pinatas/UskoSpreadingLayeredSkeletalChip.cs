using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Throws other chips over the field when it bursts.</summary>
public sealed class UskoSpreadingLayeredSkeletalChip : UskoDestroyableLayeredSkeletalChip, IOnDestroyingChipsScatterer, IContentSpawner
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private ScatterChipsParameters _scatterChipsParameters = new();

    public int ScatteredChipsAmount => _scatterChipsParameters.ScatteredChipsAmount;

    public BaseSlotContent? SpawnedContent => _scatterChipsParameters.SpawnedChip;

    public override IEnumerator Destroying()
    {
        _chipsScatterer.AddChipsToScatter(_scatterChipsParameters, ParentSlot!, SceneObject.Name);
        return base.Destroying();
    }
}
