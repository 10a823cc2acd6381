namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Questions of the engine about the energy fields of a level.</summary>
public interface IEnergyFieldsSystem
{
    bool IsAnyEnergyFieldMarkedForDestroy();

    bool IsBoundarySlot(int x, int y);

    /// <summary>Answers false where the slot is no boundary.</summary>
    bool TryGetEnergyFieldBoundaryLastHitState(int x, int y, out bool isLastHit);

    bool TryGetEnergyFieldKeyForBoundarySlot(int x, int y, out int energyFieldKey);

    bool IsEnergyFieldClusterLastHitForBoundarySlot(int x, int y);
}

/// <summary>Questions of the engine about the mosaics of a level.</summary>
public interface IMosaicsSystem
{
    bool IsAnyMosaicMarkedForDestroy();
}
