using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.DeveVudodad.LevelsChart;

/// <summary>Knows which level comes next.</summary>
public interface ILevelsChart
{
    ReadOnlyReactiveProperty<int> MainGameStage { get; }

    TextAsset? GetCurrentLevelAssetFromMain();

    TextAsset? GetCurrentLevelAsset(string poolId);

    /// <summary>The levels that the goal still needs, in play order.</summary>
    List<TextAsset>? LoadGoalNotCompletedLevelsTextAssets(IGoal? goal);

    List<TextAsset>? LoadSideCharacterQuestNotCompletedLevelsTextAssets(ISideCharacterQuest? sideCharacterQuest);

    bool IsPoolLevel(TextAsset levelAsset);

    void SetLastCompletedLevelNumForPool(string poolId, int levelNum);
}

/// <summary>A level and the file that describes it.</summary>
public interface ILevelAssetData
{
    string Name { get; }

    IAssetReference<TextAsset> AssetReference { get; }
}
