using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What a spawner spreads, and how. The matrix says in which wave each slot around it is reached.</summary>
/// <param name="BlowStepDuration">Seconds between two waves.</param>
/// <param name="SpawnDelay">Seconds between the effect in a slot and the content.</param>
public sealed record SpawnedData(
    float BlowStepDuration, float SpawnDelay, IEffect? SpawnEffect, List<LevelParameter> LevelParameters, int[,] OrderMatrix,
    BaseSlotModifier SpawnedContent, Type SpawnConditionType);

public interface ISpawnSystem
{
    event Action<SpawnerComponent>? OnSpawnerLaunchExplode;

    bool IsSpawnProcess { get; }

    void Explode(SpawnerComponent spawnerComponent);
}

public interface ISpawnersService
{
    /// <summary>How many spawners still hold the content.</summary>
    int GetSpawnersCountOnField(BaseSlotContent target);

    /// <summary>Nothing more of the content is to come.</summary>
    bool IsPotentialSpawnersOver(BaseSlotContent target);
}

public interface ISpawnersFactory
{
    ISpawnSystem CreateSpawnerSystem(SpawnerComponent spawnerComponent);
}

public interface ISlotSpawnConditionChecker
{
    Slot[] SelectSpawnAllowedSlots(SpawnedData data, IEnumerable<Slot?> slots);

    bool CheckConditionForSlot([NotNullWhen(true)] Slot? slot, SpawnedData data);
}

public interface IContentSpreader
{
    void KillEqualAndSpawnContent(SpawnedData data, IEnumerable<Slot> postConditionSlots);
}

public interface IExplodeCalculator
{
    /// <summary>The slots of each wave, some of which may lie beside the field.</summary>
    IEnumerable<IReadOnlyList<Slot?>> CalculateExplodeArea(Slot slot, SpawnedData spawnedData);
}
