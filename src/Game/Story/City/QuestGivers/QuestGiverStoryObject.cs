/*
 * Takes the player to the scene of a story point. It does nothing while another scene loads or
 * when the story point has no scene to load. The goal is selected in the callback of the load, so
 * a load that doesn't get that far leaves the selection as it was.
 */
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Leads to another place of the story, as long as somebody wants something there.</summary>
public sealed class QuestGiverStoryObject : GoalQuestGiver
{
    [Inject] private IScenes _scenes = null!;
    [Inject] private LevelSelectorsModule _levelSelectors = null!;
    [Inject] private LevelSelectorsResourcesProvider _levelSelectorsResourcesProvider = null!;

    [Authored] private StoryPointId _storyPointId = default;

    public override void ShowGoalStartPoint(string? from, Action? onComplete)
    {
        if (_scenes.LoadingSceneData is not null || _levelSelectorsResourcesProvider.GetStoryPointDataProvider((int)_storyPointId)?.SceneLoadData is not { } place)
            return;
        if (Goal is { IsStoryObjectGoal: true, Id: 0 })
            Quests.MarkGoalNotificationAsWatched(Goal.ParentQuestId, Goal.Id);
        _scenes.TryLoadScene(place, () =>
        {
            // Who doesn't want to download the place stays at home.
            _levelSelectors.IsLevelAwaited = from is not null;
            _levelSelectors.CurrentSelectedLevelGoal.Value = Goal;
            // A caller that waits for this hears nothing when the method returns early.
            onComplete?.Invoke();
            return Task.CompletedTask;
        }).Forget();
    }
}
