using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.DeveVudodad.LevelSelectors;

public static class LevelSelectorsBindings
{
    /// <summary>Needs the levels chart, the city and the tokens.</summary>
    public static Container BindLevelSelectors(
        this Container container, LevelSelectorsResourcesProvider resources, ChampionsTournamentResourcesProvider tournamentResources)
    {
        container.Bind<LevelSelectorsResourcesProvider>().ToInstance(resources);
        container.Bind<ChampionsTournamentResourcesProvider>().ToInstance(tournamentResources);
        container.BindAll<LevelSelectorsModule>();
        container.BindAll<LevelFailModule>();
        return container;
    }
}
