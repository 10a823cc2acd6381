/*
 * Holds the authored settings that ChipsScatterer works from. As a struct it is copied on
 * assignment, so an amount or flag set on one copy doesn't reach the others, while the list of
 * level parameters is shared by them.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>How a content that bursts spreads chips over the field.</summary>
public struct ScatterChipsParameters
{
    [Authored] private BaseChip _spawnedChip = null!;
    [Authored] private List<LevelParameter> _scatterChipLevelParameters = [];
    [Authored] private StrikeEffect? _scatterChipStrikeEffect = null;
    [Authored] private Vector2 _effectSpawnPositionOffset = default;
    [Authored] private IEffect? _onReachChipEffect = null;
    [Authored] private HitReason _chipStrikeHitReason = default;
    [Authored] private int _scatteredChipsAmount = 0;
    [Authored] private bool _needFlyInUpperSlots = false;
    [Authored] private bool _needStopFallingWhileEffectFlying = false;

    /// <summary>
    /// Has to be called for the field initialisers to run: a default value skips them and leaves
    /// the list null.
    /// </summary>
    public ScatterChipsParameters()
    {
    }

    /// <summary>
    /// A shallow copy, so both values refer to the same list of level parameters.
    /// </summary>
    public ScatterChipsParameters(ScatterChipsParameters other) => this = other;

    public BaseChip SpawnedChip
    {
        get => _spawnedChip;
        set => _spawnedChip = value;
    }

    public List<LevelParameter> ScatterChipLevelParameters => _scatterChipLevelParameters;

    public StrikeEffect? ScatterChipStrikeEffect => _scatterChipStrikeEffect;

    public Vector2 EffectSpawnPositionOffset => _effectSpawnPositionOffset;

    public IEffect? OnReachChipEffect => _onReachChipEffect;

    public HitReason ChipStrikeHitReason => _chipStrikeHitReason;

    public int ScatteredChipsAmount
    {
        get => _scatteredChipsAmount;
        set => _scatteredChipsAmount = value;
    }

    public bool NeedFlyInUpperSlots => _needFlyInUpperSlots;

    /// <summary>
    /// A request already added to ChipsScatterer carries its own copy, so a change made afterwards
    /// has no effect on it.
    /// </summary>
    public bool NeedStopFallingWhileEffectFlying
    {
        get => _needStopFallingWhileEffectFlying;
        set => _needStopFallingWhileEffectFlying = value;
    }
}
