using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Offers the next level to whoever comes home, but not again to those who were offered it right after a win and wanted to rest.</summary>
public sealed class RoadGuide(IScenes scenes, ICitySceneController home, IGoal goal, ILevelSelectors levelSelectors, IMatch3Module match3Module)
    : IInitializable, IDisposable
{
    private const string From = "city";

    public void Initialize() => scenes.OnLoadLevelComplete += OnLoadComplete;

    public void Dispose() => scenes.OnLoadLevelComplete -= OnLoadComplete;

    public void OfferLevel() => levelSelectors.ShowGoalLevelStartView(goal, From);

    private void OnLoadComplete(ISceneLoadData loaded)
    {
        if (loaded == home.CitySceneLoadData && !match3Module.IsAllTargetsReached)
            OfferLevel();
    }
}
