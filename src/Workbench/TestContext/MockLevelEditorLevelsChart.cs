using Engine;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using R3;

namespace Tests.Context.Scripts;

/// <summary>Takes every level as one of the game's own.</summary>
public sealed class MockLevelEditorLevelsChart : ILevelsChart
{
    public ReadOnlyReactiveProperty<int> MainGameStage { get; } = new ReactiveProperty<int>(1);

    public TextAsset? GetCurrentLevelAssetFromMain() => null;

    public TextAsset? GetCurrentLevelAsset(string poolId) => null;

    public List<TextAsset>? LoadGoalNotCompletedLevelsTextAssets(IGoal? goal) => null;

    public List<TextAsset>? LoadSideCharacterQuestNotCompletedLevelsTextAssets(ISideCharacterQuest? sideCharacterQuest) => null;

    public bool IsPoolLevel(TextAsset levelAsset) => true;

    public void SetLastCompletedLevelNumForPool(string poolId, int levelNum)
    {
    }
}
