/*
 * Holds toucans or pangolins in a cage and hands them over as chips to scatter when it is
 * destroyed. The view variant in the level's data picks the kind at setup; from then on _isToucans
 * decides the sounds, the list of chips and the variant that GetSlotContentData writes back. The
 * methods that take a view variant go by their argument instead.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the animals in it out over the field when it breaks.</summary>
public sealed class UskoCage : UskoMulticellularBlock, IVariableOnDestroyingChipsScatterer, IOnDestroyingChipsScatterer, IContentSpawner
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private AnimalSounds _toucansSounds = new();
    [Authored] private AnimalSounds _pangolinsSounds = new();

    /// <summary>An entry for each animal.</summary>
    [Authored] private List<ScatterChipsParameters> _toucansScatterChipsParametersList = [];

    [Authored] private List<ScatterChipsParameters> _pangolinsScatterChipsParametersList = [];
    private bool _isToucans = true;

    public int ScatteredChipsAmount => GetAnimals(_isToucans).Count;

    public BaseSlotContent? SpawnedContent => GetAnimals(_isToucans).FirstOrDefault().SpawnedChip;

    /// <summary>
    /// Variant 0 means toucans and any other number pangolins, the same split as at setup. The
    /// field _isToucans isn't read, so the answer doesn't depend on setup.
    /// </summary>
    public int GetScatteredChipsAmountByViewVariant(int viewVariant) => GetAnimals(viewVariant == 0).Count;

    public BaseSlotContent? GetSpawnedContentByViewVariant(int viewVariant) => GetAnimals(viewVariant == 0).FirstOrDefault().SpawnedChip;

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        _isToucans = info[LevelItemAttributes.VIEW_VARIANT].Int == 0;
        // The inherited sound fields are replaced one by one, so base code that plays them gets
        // the sounds of these animals without knowing of the two kinds.
        var sounds = _isToucans ? _toucansSounds : _pangolinsSounds;
        (_awakeSound, _idleSound, _unpressSound, _landingSound) = (sounds.Awake, sounds.Idle, sounds.Unpress, sounds.Landing);
        (_destroyingSound, _layerDownSound, _startHitSound, _startLastHitSound) = (sounds.Destroying, sounds.LayerDown, sounds.StartHit, sounds.StartLastHit);
        (_moveInCenterSound, _hintSound, _pressSound) = (sounds.MoveInCenter, sounds.Hint, sounds.Press);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // Only the kind is kept, not the number read: a variant of 2 is taken as pangolins and
        // comes back as 1.
        data[LevelItemAttributes.VIEW_VARIANT].Int = _isToucans ? 0 : 1;
        return data;
    }

    public override IEnumerator Destroying()
    {
        // This method isn't an iterator, so the loop runs at the call itself, before
        // base.Destroying is called. ParentSlot must still be set then, as it goes to the
        // scatterer with each animal.
        foreach (var animal in GetAnimals(_isToucans))
            _chipsScatterer.AddChipsToScatter(animal, ParentSlot!, SceneObject.Name);
        return base.Destroying();
    }

    private List<ScatterChipsParameters> GetAnimals(bool isToucans) =>
        isToucans ? _toucansScatterChipsParametersList : _pangolinsScatterChipsParametersList;

    /// <summary>How a cage sounds with its animals.</summary>
    public record AnimalSounds
    {
        public ISoundData? Awake { get; init; }

        public ISoundData? Idle { get; init; }

        public ISoundData? Unpress { get; init; }

        public ISoundData? Landing { get; init; }

        public ISoundData? Destroying { get; init; }

        public ISoundData? LayerDown { get; init; }

        public ISoundData? StartHit { get; init; }

        public ISoundData? StartLastHit { get; init; }

        public ISoundData? MoveInCenter { get; init; }

        public ISoundData? Hint { get; init; }

        public ISoundData? Press { get; init; }
    }
}
