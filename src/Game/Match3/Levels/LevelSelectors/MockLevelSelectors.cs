using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>For levels that are played by themselves.</summary>
public sealed class MockLevelSelectors : ILevelSelectors
{
    public event Action? OnLoadSelectorScene { add { } remove { } }

    public event Action<int, IQuestGiverInfo?>? OnGoalLevelComplete { add { } remove { } }

    public event Action? OnLevelScoresAddedToCoinsAmount { add { } remove { } }

    public ReactiveProperty<IGoal?> CurrentSelectedLevelGoal { get; } = new(null);

    public IAssetReference<SceneObject>? CurrentQuestGiverObjectData { get; set; }

    public IGoal? CurrentStartedLevelGoal { get; set; }

    public void ShowGoalLevelStartView(IGoal? goal, string from) => Warn();

    public void ShowSideCharacterQuestLevelStartView(ISideCharacterQuest sideCharacterQuest, string from) => Warn();

    public void ShowChampionsTournamentLevelStart(string from, bool isPlayButtonEnabled, Action? onComplete)
    {
        onComplete?.Invoke();
        Warn();
    }

    public void LoadSelectorScene() => Warn();

    public void LoadSelectorSceneAfterFail() => Warn();

    private static void Warn() => Log.Warning("LevelSelectors module mock usage!");
}
