using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed class MockContentRemoteConfig : IContentRemoteConfig
{
    public bool NeedPreloadPoolsByRoutine => false;
}

public sealed class MockEnergyFieldsSystem : IEnergyFieldsSystem
{
    public bool IsAnyEnergyFieldMarkedForDestroy() => false;

    public bool IsBoundarySlot(int x, int y) => false;

    public bool TryGetEnergyFieldBoundaryLastHitState(int x, int y, out bool isLastHit) => isLastHit = false;

    public bool TryGetEnergyFieldKeyForBoundarySlot(int x, int y, out int energyFieldKey)
    {
        energyFieldKey = 0;
        return false;
    }

    public bool IsEnergyFieldClusterLastHitForBoundarySlot(int x, int y) => false;
}
