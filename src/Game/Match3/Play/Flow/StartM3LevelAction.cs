using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Begins the level of a wish at once, without the window before it. It doesn't wait for the level.</summary>
public sealed class StartM3LevelAction : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;
    [Inject] private IQuests _quests = null!;
    [Inject] private LevelStartEventSender _levelStartEventSender = null!;

    public QuestId QuestId { get; set; }

    public int GoalId { get; set; }

    protected override void OnExecute()
    {
        if (_quests.GetGoalFromAvailableQuest((int)QuestId, GoalId) is { } goal)
        {
            _levelStartEventSender.RememberData(default, $"{goal.GoalTitle}_{goal.CurrentStage}");
            _levelSelectors.StartLevel(goal);
        }
        else
        {
            Log.Error("Goal is null");
        }
        EndAction();
    }
}
