/*
 * Binds the spawner services; SpawnersFactory resolves the checkers by their own type, so another
 * one needs a binding here and a branch there.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

public static class SpawnersDiContainerExtensions
{
    public static void BindSpawnersServices(this Container container)
    {
        container.BindAll<SpawnersService>();
        container.BindAll<SpawnersFactory>();
        container.BindAll<ExplodeCalculator>();
        container.BindAll<GrassSpawnConditionChecker>();
        container.BindAll<CloudSpawnConditionChecker>();
        container.BindAll<ContentSpreader>();
    }
}
