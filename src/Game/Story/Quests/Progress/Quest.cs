/*
 * Holds the goals of one quest and answers from their current state what is done, open or locked.
 * QuestMaker creates it, calls InitializeQuestGoals and sets the saved stages in a separate step,
 * ReadProgress; until the goals are made, the queries run on an empty array. Each goal reports its
 * finished stages here, and the quest passes them on through OnQuestGoalUpdate.
 */
using Orvat.DeveVudodad.CutScenes;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <inheritdoc/>
public sealed class Quest(int id, QuestViewData questViewData, IInstantiator instantiator) : IQuest
{
    private Goal[] _goals = [];

    /// <summary>Told with the goal that has a new stage.</summary>
    public event Action<Quest, int>? OnQuestGoalUpdate;

    public int Id => id;

    public ICutsceneData StartCutSceneData => questViewData.StartCutSceneData;

    public bool HasAlternativeStartCutScene => questViewData.HasAlternativeStartCutScene;

    public ICutsceneData AlternativeStartCutSceneData => questViewData.AlternativeStartCutSceneData;

    public ICutsceneData CompleteCutSceneData => questViewData.CompleteCutSceneData;

    public IReadOnlyList<Goal> Goals => _goals;

    /// <exception cref="InvalidDataException">There is no goal, or one has another id than its place.</exception>
    public void InitializeQuestGoals()
    {
        if (questViewData.GoalDatas.Count == 0)
            throw new InvalidDataException("Quest must contain 1 goal at least.");
        // Lookups use the id as an index into the array, so ids 0 and 2 are refused: the second
        // goal stands at 1.
        if (questViewData.GoalDatas.Index().Any(goal => goal.Item.Id != goal.Index))
            throw new InvalidDataException("The ids of a quest's goals are their places, from 0.");
        // Assigned only once all goals are made, so a failing goal leaves the array as it was.
        _goals = [.. questViewData.GoalDatas.Select(CreateGoal)];
    }

    IReadOnlyList<IGoal> IQuest.GetGoals() => _goals;

    IGoal? IQuest.GetGoalById(int id) => GetGoalWithId(id);

    IEnumerable<IGoal> IQuest.GetAvailableGoals() => GetAvailableGoals();

    /// <summary>
    /// A negative id or one past the end gives null, not an exception.
    /// </summary>
    public Goal? GetGoalWithId(int goalId) => _goals.ElementAtOrDefault(goalId);

    public IEnumerable<Goal> GetAvailableGoals() =>
        _goals.Where(goal => goal is { IsStoryObjectGoal: false, IsBranchedGoal: false, IsCompleted: false } && IsGoalUnlocked(goal));

    public Goal? GetFirstAvailablePlayableGoal() => GetAvailableGoals().FirstOrDefault();

    /// <summary>
    /// Also true while there are no goals, so it means nothing before InitializeQuestGoals.
    /// </summary>
    public bool IsCompleted() => _goals.All(goal => goal.IsCompleted);

    public bool IsGoalCompleted(int goalId) => GetGoalWithId(goalId)?.IsCompleted == true;

    /// <summary>
    /// A goal without requirements is open at once; a required id that no goal has counts as not
    /// completed and keeps it locked.
    /// </summary>
    public bool IsGoalUnlocked(Goal goal) => goal.RequiredGoals.All(IsGoalCompleted);

    public int GetGoalsCount(Func<Goal, bool> condition) => _goals.Count(condition);

    /// <summary>How many levels it takes in all.</summary>
    public int GetAllPlayableGoalsNumberOfStages() => _goals.Where(IsPlayable).Sum(goal => goal.NumberOfStages);

    public bool IsFirstPlayableGoalCompleted() => _goals.FirstOrDefault(goal => IsPlayable(goal) && goal.RequiredGoals.Count == 0)?.IsCompleted == true;

    /// <summary>
    /// Takes in locked and branched goals, which GetAvailableGoals leaves out.
    /// </summary>
    public List<int> GetAllUncompletedM3PlayableGoals() => [.. _goals.Where(goal => goal is { IsCompleted: false, IsStoryObjectGoal: false }).Select(goal => goal.Id)];

    /// <summary>
    /// Also true if no goal belongs to the story point.
    /// </summary>
    public bool WereAllGoalsForStoryPointCompleted(int storyPointId) => _goals.All(goal => goal.StoryPointId != storyPointId || goal.IsCompleted);

    public bool IsStoryObjectQuest() => _goals is [{ IsStoryObjectGoal: true }, ..];

    /// <summary>Where its levels are played; -1 if it has none.</summary>
    public int GetValidStoryPointId() => _goals.FirstOrDefault(goal => goal is { IsStoryObjectGoal: false, IsBranchedGoal: false })?.StoryPointId ?? -1;

    public void ForceCompleteGoalsForStoryPoint(int storyPointId)
    {
        foreach (var goal in _goals)
            if (goal.StoryPointId == storyPointId && !goal.IsCompleted)
                goal.ForceCompleteSilently();
    }

    private static bool IsPlayable(Goal goal) => goal is { IsStoryObjectGoal: false, IsAutoQuestGoalCompleted: false };

    private Goal CreateGoal(GoalData data)
    {
        try
        {
            var goal = instantiator.Instantiate<Goal>(new GoalInitializeData(id, data));
            goal.OnGoalStageCompleted += OnGoalStageCompleted;
            return goal;
        }
        catch (Exception exception)
        {
            // TryCreate in QuestMaker catches this, logs it with its cause and gives up the whole
            // quest.
            throw new InvalidDataException($"Run into a problem creating Condition for Goal : {data.GoalTitle}", exception);
        }
    }

    private void OnGoalStageCompleted(int goalId)
    {
        // Listening ends with the last stage: of three stages, the first two keep the
        // subscription. A completed goal was found by its id, so the index is valid.
        if (IsGoalCompleted(goalId))
            _goals[goalId].OnGoalStageCompleted -= OnGoalStageCompleted;
        Guarded.Tell(OnQuestGoalUpdate, this, goalId);
    }
}
