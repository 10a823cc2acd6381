using Orvat.HollinOfUsko.LevelsRoad.Impl;

namespace Orvat.HollinOfUsko.LevelsRoad;

public static class LevelsRoadBindings
{
    /// <summary>Leads the player through the levels until there are quests and a city to do so.</summary>
    public static Container BindLevelsRoad(this Container container, LevelsRoadConfig config)
    {
        container.Bind<LevelsRoadConfig>().ToInstance(config);
        container.BindAll<RoadLevelsChart>();
        container.BindAll<RoadGoal>();
        container.BindAll<RoadHome>();
        container.BindAll<RoadGuide>();
        return container;
    }
}
