/*
 * Creates a spawn system with the checker that the spawner's data names.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed class SpawnersFactory(Container container) : ISpawnersFactory
{
    public ISpawnSystem CreateSpawnerSystem(SpawnerComponent spawnerComponent)
    {
        var conditionType = spawnerComponent.GetData().SpawnConditionType;
        // Types are compared exactly, and any other throws. The container supplies the remaining
        // constructor parameters.
        return container.Instantiate<SpawnSystem>(
            conditionType == typeof(GrassSpawnConditionChecker) ? container.Resolve<GrassSpawnConditionChecker>()
            : conditionType == typeof(CloudSpawnConditionChecker) ? container.Resolve<CloudSpawnConditionChecker>()
            : throw new InvalidOperationException($"No spawning system suits {conditionType}"));
    }
}
