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

    public TextAsset? GetCurrentLevelAssetFromMain() => Warn<TextAsset?>(null);

    public TextAsset? GetCurrentLevelAsset(string poolId) => Warn<TextAsset?>(null);

    public List<TextAsset>? LoadGoalNotCompletedLevelsTextAssets(IGoal? goal) => Warn<List<TextAsset>?>(null);

    public List<TextAsset>? LoadSideCharacterQuestNotCompletedLevelsTextAssets(ISideCharacterQuest? sideCharacterQuest) => Warn<List<TextAsset>?>(null);

    public bool IsPoolLevel(TextAsset levelAsset) => Warn(true);

    public void SetLastCompletedLevelNumForPool(string poolId, int levelNum) => Warn(0);

    private static T Warn<T>(T answer)
    {
        Log.Warning("LevelsChart module mock usage!");
        return answer;
    }
}
