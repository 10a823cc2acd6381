/*
 * Stands between the scatterers of one type and the FloorScatterer it is given. A scatterer is
 * added, asks for floors by passing itself along with the parameters, and is removed. T must be a
 * class that is floor scatterer content and can be turned off.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>Lets the scatterers of one kind throw no more floors than the goal needs.</summary>
public sealed class FloorScatterersSystem<T>(
    IMatch3Scene match3SceneSubmodule,
    IMatch3SessionInfoModule match3SessionInfoModule,
    FloorScatterer floorScatterer,
    Slots slots) : IDisposable where T : class, IFloorScattererContent, ITurnOffAble
{
    public void Dispose() => throw new NotImplementedException();

    public void AddScatterer(T scatterer) => throw new NotImplementedException();

    public void RemoveScatterer(T scatterer) => throw new NotImplementedException();

    public void TryScatterFloorFromScatterer(T scatterer, ScatterFloorsParameters scatterFloorsParameters) =>
        throw new NotImplementedException();
}
