using Orvat.DeveVudodad.LevelSelectors.Impl;

namespace Orvat.DeveVudodad.LevelSelectors;

public static class LevelSelectorsBindings
{
    /// <summary>Needs the levels chart, the city and the tokens.</summary>
    public static Container BindLevelSelectors(this Container container, LevelSelectorsResourcesProvider resources)
    {
        container.Bind<LevelSelectorsResourcesProvider>().ToInstance(resources);
        container.BindAll<LevelSelectorsModule>();
        container.BindAll<LevelFailModule>();
        return container;
    }
}
