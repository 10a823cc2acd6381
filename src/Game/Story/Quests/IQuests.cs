using Orvat.DeveVudodad.Quests.Characters;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests;

/// <summary>The quests that the player has.</summary>
public interface IQuests : IModule
{
    event Action<IQuest> OnQuestAdded;

    event Action<IQuest> OnQuestCompleted;

    /// <summary>A goal was completed without a level: its quest, its id, the stage it had before, and whether a tester did it.</summary>
    event Action<IQuest, int, int, bool>? OnQuestGoalAutoCompleted;

    IReadOnlyCollection<int> AvailableQuests { get; }

    bool IsQuestCompleted(int questId);

    IQuest? GetQuestById(int questId);

    IQuest? GetFirstOrDefaultAvailableQuest();
}

public interface IQuest
{
    int Id { get; }

    IReadOnlyList<IGoal> GetGoals();
}

/// <summary>A step of a quest, done by winning levels. Its texts are localization keys.</summary>
public interface IGoal
{
    int Id { get; }

    int StoryPointId { get; }

    /// <summary>How many levels it takes.</summary>
    int NumberOfStages { get; }

    bool IsCompleted { get; }

    bool IsStoryObjectGoal { get; }

    bool IsBranchedGoal { get; }

    /// <summary>The levels won for it so far.</summary>
    int CurrentStage { get; set; }

    int ParentQuestId { get; }

    IQuestGiverInfo? QuestGiverInfo { get; }

    IEmotionData? QuestGiverEmotionData { get; }

    IEmotionData? LevelCompletePanelCharacterEmotionData { get; }

    string GoalTitle { get; }

    string GoalWellDoneDescription { get; }

    string GoalStartDescription { get; }

    /// <summary>Once a goal; the callback comes at once where there is nothing to see.</summary>
    void StartCutScene(Action callback);

    void StartRepeatableCutScene();
}

/// <summary>Opens the ways through the quests that ask for this condition. Who has none opens nothing.</summary>
public interface IQuestEdgeCondition
{
    string? Condition { get; }
}

/// <summary>Who gives a goal.</summary>
public interface IQuestGiverInfo
{
    QuestGiverTypeIdPair QuestGiverTypeIdPair { get; }

    /// <summary>What the windows of the goal's levels show with it.</summary>
    IAssetReference<SceneObject>? QuestGiverObjectData { get; }

    /// <summary>On the map.</summary>
    Vector3 Position { get; set; }
}

public enum QuestGiverType
{
    Undefined = 0,
    CityObject = 1,
    Character = 2,
    TemporaryObject = 3,
}

/// <summary>Who offers quest goals: a kind of giver and its id among them.</summary>
public readonly record struct QuestGiverTypeIdPair(QuestGiverType Type, int Id);
