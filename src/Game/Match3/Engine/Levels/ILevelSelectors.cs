using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.DeveVudodad.LevelSelectors;

/// <summary>Opens the windows around a level and takes the player back.</summary>
public interface ILevelSelectors : IModule
{
    event Action OnLoadSelectorScene;

    /// <summary>All targets of a goal's level are reached: told with its story point and its giver.</summary>
    event Action<int, IQuestGiverInfo?> OnGoalLevelComplete;

    event Action OnLevelScoresAddedToCoinsAmount;

    /// <summary>The goal whose start window the player looks at.</summary>
    ReactiveProperty<IGoal?> CurrentSelectedLevelGoal { get; }

    /// <summary>What the level's windows show of who gave the goal.</summary>
    IAssetReference<SceneObject>? CurrentQuestGiverObjectData { get; set; }

    /// <summary>The quest goal whose level is being played.</summary>
    IGoal? CurrentStartedLevelGoal { get; set; }

    void ShowGoalLevelStartView(IGoal? goal, string from);

    void ShowSideCharacterQuestLevelStartView(ISideCharacterQuest sideCharacterQuest, string from);

    void ShowChampionsTournamentLevelStart(string from, bool isPlayButtonEnabled, Action? onComplete);

    /// <summary>Back to where the level was chosen.</summary>
    void LoadSelectorScene();

    void LoadSelectorSceneAfterFail();
}

/// <summary>What the panel of a completed level has to carry out once the player has seen it.</summary>
public readonly record struct LevelResultData(ITransaction RewardTransaction, string RewardFrom);
