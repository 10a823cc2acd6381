using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests;

namespace Tests.Context.Scripts;

/// <summary>Nobody asks for anything.</summary>
public sealed class MockQuests : IQuests
{
    public event Action<IQuest>? OnQuestAdded { add { } remove { } }

    public event Action<IQuest>? OnQuestInitialized { add { } remove { } }

    public event Action<IQuest>? OnQuestCompleted { add { } remove { } }

    public event Action<IGoal, string>? OnStartCityGoal { add { } remove { } }

    public event Action<int>? OnQuestStateUpdated { add { } remove { } }

    public event Action<IQuest, int, int, bool>? OnQuestGoalAutoCompleted { add { } remove { } }

    public bool IsTaskAutocompleteEnabled { get; set; }

    public IReadOnlyCollection<int> AvailableQuests => [];

    public IReadOnlyCollection<int> AllAvailableQuestsIncludingHidden => [];

    public bool CanStoryGoOn => false;

    public bool IsQuestCompletedByAutocomplete => false;

    public bool IsQuestCompleted(int questId) => false;

    public void StartRepeatableCutsceneIfNeed(int questId)
    {
    }

    public bool TryCompleteAutoQuest(out ICutsceneData? autoQuestCompleteCutscene)
    {
        autoQuestCompleteCutscene = null;
        return false;
    }

    public IQuest? GetQuestById(int questId) => null;

    public IGoal? GetGoalFromAvailableQuest(int questId, int goalId) => null;

    public IQuest? GetFirstOrDefaultAvailableQuest() => null;

    public void AutocompleteGoal(IGoal goal)
    {
    }

    public bool ConvertStarsToQuestProgress() => false;

    public void MarkGoalNotificationAsWatched(int questId, int goalId)
    {
    }
}
