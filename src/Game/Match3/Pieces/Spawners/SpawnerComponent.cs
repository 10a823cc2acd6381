/*
 * Holds the settings of a spawner and raises an event when its content starts to be destroyed. The
 * spreading is done by a SpawnSystem, which SpawnersService hooks to that event and which reads
 * the settings through GetData.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Spreads another content over the slots around its own one when that is destroyed.</summary>
public sealed class SpawnerComponent : BaseModularMechanicLogic, IContentSpawner
{
    [Authored] private float _blowStepDuration = 0.1f;
    [Authored] private float _spawnDelay = 0.2f;
    [Authored] private IEffect? _spawnEffect = null;
    /// <summary>
    /// The default single cell reaches only the spawner's own slot.
    /// </summary>
    [Authored] private int[,] _orderMatrix = new int[1, 1];
    [Authored] private List<LevelParameter> _spawnParameters = [];
    [Authored] private BaseSlotModifier _spreadTemplate = null!;
    [Authored] private Type? _spawnConditionType = null;

    /// <summary>As the level has it, in place of the authored ones.</summary>
    private LevelParameter? _spawnedLayer;

    public event Action<SpawnerComponent>? OnExplodeStart;

    public Slot? ParentSlot => SlotContent?.ParentSlot.OrNone();

    public BaseSlotContent SpawnedContent => _spreadTemplate;

    /// <summary>
    /// Throws without a condition type. The factory calls this too, so the first spawner of a kind
    /// fails on registration, not when it bursts.
    /// </summary>
    public SpawnedData GetData() => new(
        _blowStepDuration, _spawnDelay, _spawnEffect, _spawnedLayer is null ? [.. _spawnParameters.Distinct()] : [_spawnedLayer], _orderMatrix, _spreadTemplate,
        _spawnConditionType ?? throw new ArgumentException($"{SceneObject.Name} does not say where it may spread", nameof(SpawnedData.SpawnConditionType)));

    /// <summary>
    /// The level's value changes its key on the way: a SPAWNED_lAYER of 3 reaches the new content
    /// as a LAYER of 3.
    /// </summary>
    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info) => _spawnedLayer =
        info.TryGetParameter(LevelItemAttributes.SPAWNED_lAYER, out var layer) ? new LevelParameter(LevelItemAttributes.LAYER) { Int = layer.Int } : null;

    protected override void OnPlayDestroying() => OnExplodeStart?.Invoke(this);
}
