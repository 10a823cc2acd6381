using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.LevelsRoad;

/// <summary>The levels in the order of the numbers in their names, and the scene where the player rests between them.</summary>
public sealed class LevelsRoadConfig : DataAsset, IAfterLoading
{
    [Authored] private TextAsset[] _levels = [];
    [Authored] private ISceneLoadData _homeSceneLoadData = null!;

    /// <summary>Its well-done window praises the player on the whole road.</summary>
    [Authored] private int _storyPointId = 0;
    [Authored] private AssetReference<SceneObject> _background = new();
    [Authored] private string _title = "";
    [Authored] private string _startDescription = "";
    [Authored] private string _wellDoneDescription = "";

    public IReadOnlyList<TextAsset> Levels => _levels;

    public ISceneLoadData HomeSceneLoadData => _homeSceneLoadData;

    public int StoryPointId => _storyPointId;

    /// <summary>Has the picture that lies behind the levels.</summary>
    public IAssetReference<SceneObject> Background => _background;

    /// <summary>Localization keys.</summary>
    public string Title => _title;

    public string StartDescription => _startDescription;

    public string WellDoneDescription => _wellDoneDescription;

    public void AfterLoading() => _levels = [.. _levels.OrderBy(level => LevelDataFromNameProvider.GetLevelNumber(level.Name, int.MaxValue))];
}
