/*
 * Holds the authored settings for throwing floors, copied on assignment except for the list of
 * level parameters, which copies share.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>How a content throws floors onto other slots.</summary>
public struct ScatterFloorsParameters
{
    [Authored] private BaseSlotModifier _spawnedFloor = null!;
    [Authored] private List<LevelParameter> _levelParameters = [];
    [Authored] private StrikeEffect? _strikeEffect = null;
    [Authored] private IEffect? _onReachEffect = null;
    [Authored] private float _spawnedFloorHideDuration = 0;
    [Authored] private int _scatteredFloorsAmount = 0;

    /// <summary>
    /// Runs the field initialisers, which a default value would skip, leaving the list null.
    /// </summary>
    public ScatterFloorsParameters()
    {
    }

    public ScatterFloorsParameters(ScatterFloorsParameters other) => this = other;

    public BaseSlotModifier SpawnedFloor => _spawnedFloor;

    public List<LevelParameter> LevelParameters => _levelParameters;

    public StrikeEffect? StrikeEffect => _strikeEffect;

    public IEffect? OnReachEffect => _onReachEffect;

    /// <summary>
    /// Counted from the landing, when the floor is created, and not from the throw.
    /// </summary>
    public float SpawnedFloorHideDuration => _spawnedFloorHideDuration;

    /// <summary>
    /// FloorScatterersSystem lowers it on its own copy to stay within the goal.
    /// </summary>
    public int ScatteredFloorsAmount
    {
        get => _scatteredFloorsAmount;
        set => _scatteredFloorsAmount = value;
    }
}
