using Engine;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using R3;

namespace Tests.Context.Scripts;

/// <summary>Has no levels: whoever plays brings their own.</summary>
public sealed class MockM3TestsLevelsChart : ILevelsChart
{
    public ReadOnlyReactiveProperty<int> MainGameStage { get; } = new ReactiveProperty<int>(1);

    public TextAsset? GetCurrentLevelAssetFromMain() => null;

    public TextAsset? GetCurrentLevelAsset(string poolId) => null;

    public List<TextAsset>? LoadGoalNotCompletedLevelsTextAssets(IGoal? goal)
    {
        Warn();
        return null;
    }

    public List<TextAsset>? LoadSideCharacterQuestNotCompletedLevelsTextAssets(ISideCharacterQuest? sideCharacterQuest)
    {
        Warn();
        return null;
    }

    public bool IsPoolLevel(TextAsset levelAsset)
    {
        Warn();
        return false;
    }

    public void SetLastCompletedLevelNumForPool(string poolId, int levelNum) => Warn();

    private static void Warn() => Log.Warning("LevelsChart module mock usage!");
}
