/*
 * Once its content plays its destruction, passes the authored parameters to two injected
 * scatterers, chips first and floors second.
 */
using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Workbench.Levels;

/// <summary>Throws chips and floors over the field when its content bursts.</summary>
public sealed class Pod : BaseMechanicLogic, IFloorScattererContent
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Inject] private FloorScatterer _floorScatterer = null!;
    [Authored] private ScatterChipsParameters _chips = new();
    [Authored] private ScatterFloorsParameters _floors = new();

    public ScatterFloorsParameters ScatterFloorsParameters => _floors;

    protected override void OnPlayDestroying()
    {
        // Chips are scattered from a slot, so content without a parent slot adds none; the floor
        // scatterer is called either way.
        if (SlotContent?.ParentSlot is { } slot)
            _chipsScatterer.AddChipsToScatter(_chips, slot, SlotContent.SceneObject.Name);
        _floorScatterer.ScatterFloors(SlotContent, _floors);
    }
}
