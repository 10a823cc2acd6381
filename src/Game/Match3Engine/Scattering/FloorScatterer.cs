using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>Throws floors onto slots for the contents that scatter them.</summary>
public sealed class FloorScatterer(
    Content content,
    ClustersSystem clustersSystem,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    Slots slots,
    Match3Field match3Field,
    IFallingTargetSlotProvider fallingTargetSlotProvider,
    IMatch3SessionInfoModule sessionInfoModule,
    IFieldActivity fieldActivity) : IInitializable, IDisposable
{
    /// <summary>Once for each floor that found no place.</summary>
    public event Action<BaseSlotContent, ScatterFloorsParameters>? OnUnableToScatterFloor;

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void ScatterFloors(BaseSlotContent sourceContent, ScatterFloorsParameters scatterFloorsParameters) =>
        throw new NotImplementedException();

    public void ImproveSlotPriority(Slot slot) => throw new NotImplementedException();

    public void RemoveSlotPriorityImprove(Slot slot) => throw new NotImplementedException();

    public void BlockScatteringToSlot(Slot slot) => throw new NotImplementedException();

    public void RemoveScatteringBlockFromSlot(Slot slot) => throw new NotImplementedException();

    public bool IsAnyFloorScattering() => throw new NotImplementedException();
}
