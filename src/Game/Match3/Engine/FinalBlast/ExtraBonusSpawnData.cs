/*
 * Carries what ExtraBonusesSpawner needs to place one bonus: the chip template, an optional effect
 * with its start position, and two delays. The values are fixed at construction.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>A bonus to place when a level goes on or a reward grants one.</summary>
public sealed class ExtraBonusSpawnData(
    int chipId,
    BaseChip baseChip,
    NodeEffect? spawnEffect,
    Vector3 fromPosition,
    float effectDelay,
    float delayBetweenEffectAndSpawn)
{
    public int ChipId { get; } = chipId;

    public BaseChip BaseChip { get; } = baseChip;

    public NodeEffect? SpawnEffect { get; } = spawnEffect;

    public Vector3 FromPosition { get; } = fromPosition;

    public float EffectDelay { get; } = effectDelay;

    public float DelayBetweenEffectAndSpawn { get; } = delayBetweenEffectAndSpawn;

    /// <summary>
    /// For logs. The chip and the effect may be missing and then leave their names blank; Delay is
    /// the time between effect and spawn, not EffectDelay.
    /// </summary>
    public override string ToString() =>
        $"ChipId:{ChipId}; FromPos:{FromPosition}; ChipName:{BaseChip.OrNone()?.SceneObject.Name}; "
            + $"SpawnEffect:{SpawnEffect.OrNone()?.SceneObject.Name}; Delay:{DelayBetweenEffectAndSpawn};";
}
