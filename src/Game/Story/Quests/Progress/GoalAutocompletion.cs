using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Completes goals without a level, for testers.</summary>
public sealed class GoalAutocompletion(
    IStoryPointEvents storyPointEvents, ISceneReloader sceneReloader, IGameProgressData gameProgressData, ISaveEventDispatcher saveEventDispatcher)
{
    /// <inheritdoc cref="IQuests.OnQuestGoalAutoCompleted"/>
    public event Action<IQuest, int, int, bool>? OnQuestGoalAutoCompleted;

    public bool IsQuestCompletedByAutocomplete { get; private set; }

    /// <summary>Was completed without a level, which the quest book has yet to show.</summary>
    public Goal? GoalToShowCompleteInAggregator { get; set; }

    public void Complete(Quest quest, Goal goal) => Complete(quest, goal, storyPointEvents.ClearEvents);

    public async Task CompleteInNewScene(Quest quest, Goal goal)
    {
        // What the old scene would still show must not be repeated in the new one.
        IsQuestCompletedByAutocomplete = true;
        try
        {
            await sceneReloader.ReloadScene(() =>
            {
                Complete(quest, goal, () => storyPointEvents.ClearEventsExcludeType(StoryPointEventType.SHOW_CHAMPIONS_TOURNAMENT_CUTSCENE));
                return Task.CompletedTask;
            });
        }
        finally
        {
            IsQuestCompletedByAutocomplete = false;
        }
    }

    private void Complete(Quest quest, Goal goal, Action clearEvents)
    {
        IsQuestCompletedByAutocomplete = true;
        try
        {
            var stageBefore = goal.CurrentStage;
            clearEvents();
            goal.ForceComplete();
            if (!goal.IsStoryObjectGoal && !goal.IsBranchedGoal)
                for (var stage = stageBefore; stage < goal.NumberOfStages; stage++)
                    gameProgressData.CompleteStage();
            GoalToShowCompleteInAggregator = goal;
            saveEventDispatcher.FireSaveSignal(SaveTrigger.M3SessionEnd);
            Guarded.Tell(OnQuestGoalAutoCompleted, quest, goal.Id, stageBefore, true);
        }
        catch (Exception exception)
        {
            // The scene must come back whatever went wrong.
            Log.Exception(exception);
        }
        finally
        {
            IsQuestCompletedByAutocomplete = false;
        }
    }
}
