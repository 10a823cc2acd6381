using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Offers the next level to whoever comes home.</summary>
public sealed class RoadGuide(IScenes scenes, ICitySceneController home, IGoal goal, ILevelSelectors levelSelectors) : IInitializable, IDisposable
{
    private const string From = "city";

    public void Initialize() => scenes.OnLoadLevelComplete += OnLoadComplete;

    public void Dispose() => scenes.OnLoadLevelComplete -= OnLoadComplete;

    public void OfferLevel() => levelSelectors.ShowGoalLevelStartView(goal, From);

    private void OnLoadComplete(ISceneLoadData loaded)
    {
        if (loaded == home.CitySceneLoadData)
            OfferLevel();
    }
}
