using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests.Characters;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests;

/// <summary>The quests that the player has.</summary>
public interface IQuests : IModule
{
    /// <summary>A quest has opened during play.</summary>
    event Action<IQuest>? OnQuestAdded;

    /// <summary>A quest is there since the start.</summary>
    event Action<IQuest>? OnQuestInitialized;

    event Action<IQuest>? OnQuestCompleted;

    /// <summary>The player wants to play a goal: told with the name of the place where they said so.</summary>
    event Action<IGoal, string>? OnStartCityGoal;

    /// <summary>A goal of the quest is completed, and all that follows from it is done.</summary>
    event Action<int>? OnQuestStateUpdated;

    /// <summary>A goal was completed without a level: its quest, its id, the stage it had before, and whether a tester did it.</summary>
    event Action<IQuest, int, int, bool>? OnQuestGoalAutoCompleted;

    /// <summary>For tests: whoever starts a goal completes it.</summary>
    bool IsTaskAutocompleteEnabled { get; set; }

    /// <summary>The one that is played first comes first.</summary>
    IReadOnlyCollection<int> AvailableQuests { get; }

    /// <summary>Also those that have not been brought into play yet.</summary>
    IReadOnlyCollection<int> AllAvailableQuestsIncludingHidden { get; }

    /// <summary>The player has done all that there was, and a new version brought more.</summary>
    bool CanStoryGoOn { get; }

    /// <summary>A goal is being completed without a level.</summary>
    bool IsQuestCompletedByAutocomplete { get; }

    bool IsQuestCompleted(int questId);

    /// <summary>Shows the quest's start again if it wants that and nothing is done for it yet.</summary>
    void StartRepeatableCutsceneIfNeed(int questId);

    /// <summary>Completes the first quest if all it wants is what has been done already.</summary>
    bool TryCompleteAutoQuest(out ICutsceneData? autoQuestCompleteCutscene);

    /// <exception cref="ArgumentOutOfRangeException">The id is below 0.</exception>
    IQuest? GetQuestById(int questId);

    IGoal? GetGoalFromAvailableQuest(int questId, int goalId);

    IQuest? GetFirstOrDefaultAvailableQuest();

    /// <summary>Completes a goal without a level and shows the place anew. Does nothing for a quest that is not played.</summary>
    void AutocompleteGoal(IGoal goal);

    /// <summary>Makes progress of the stars of players who were here before the quests. True if they had any.</summary>
    bool ConvertStarsToQuestProgress();

    void MarkGoalNotificationAsWatched(int questId, int goalId);
}

/// <summary>Something that the player is asked for, and does goal by goal.</summary>
public interface IQuest
{
    int Id { get; }

    IReadOnlyList<IGoal> GetGoals();

    IGoal? GetGoalById(int id);

    /// <summary>Those that can be played now.</summary>
    IEnumerable<IGoal> GetAvailableGoals();

    /// <summary>It is played at a place of its own.</summary>
    bool IsStoryObjectQuest();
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

    int GoalStandardIconId { get; }

    IEmotionData? QuestGiverEmotionData { get; }

    IEmotionData? LevelCompletePanelCharacterEmotionData { get; }

    string GoalTitle { get; }

    string GoalWellDoneDescription { get; }

    string GoalStartDescription { get; }

    /// <summary>Goals of the same quest that come before it.</summary>
    IReadOnlyList<int> RequiredGoals { get; }

    /// <summary>"07".</summary>
    string GetGoalIdStringWithLeadingZero { get; }

    IQuestGoalCompletingCondition? QuestGoalCompletingCondition { get; }

    /// <summary>None for a character whose face the goal leaves open.</summary>
    string? GetGoalCharEmotion(int charId);

    /// <summary>By character.</summary>
    IReadOnlyDictionary<int, string> GetLevelCompleteCharactersWithEmotions();

    /// <summary>Once a goal; the callback comes at once where there is nothing to see.</summary>
    void StartCutScene(Action callback);

    void StartRepeatableCutScene();
}

/// <summary>Addresses a goal.</summary>
public readonly record struct QuestGoalPair(int QuestId, int GoalId);

/// <summary>Opens the ways through the quests that ask for this condition. Who has none opens nothing.</summary>
public interface IQuestEdgeCondition
{
    string? Condition { get; }
}

/// <summary>Opens such ways for everybody, where it is bound.</summary>
public sealed record QuestEdgeCondition(string Condition) : IQuestEdgeCondition;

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
