using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>What happens at a place when the player comes to it for one goal.</summary>
public sealed class CutSceneByQuestGoal
{
    [Authored] public QuestId QuestId { get; private set; }

    [Authored] public int GoalIndex { get; private set; }

    [Authored] public CutsceneDataStruct CutsceneData { get; private set; } = new();
}

/// <summary>Shows, once for each goal, what goes on where it is to be played. Only to those who came for this goal.</summary>
public sealed class CutSceneExecutorByQuestGoal : FrameworkBehaviour<ICutScenes>
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSave = null!;
    [Inject] private ILevelSelectors _levelSelectors = null!;
    [Inject] private IQuests _quests = null!;

    [Authored] private List<CutSceneByQuestGoal> _cutScenesByQuest = [];

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null || _levelSelectors.CurrentSelectedLevelGoal.Value is not { } goal || !_quests.AvailableQuests.Contains(goal.ParentQuestId))
            return;
        foreach (var entry in _cutScenesByQuest)
            if ((int)entry.QuestId == goal.ParentQuestId && entry.GoalIndex == goal.Id)
                ShowOnce(entry);
    }

    private void ShowOnce(CutSceneByQuestGoal entry)
    {
        if (_cutScenesSave.WasCutSceneShownForSceneWithQuestGoal((int)entry.QuestId, entry.GoalIndex))
            return;
        _cutScenesSave.AddCutSceneToShownForSceneWithQuestGoal((int)entry.QuestId, entry.GoalIndex);
        _cutScenes.StartCutscene(entry.CutsceneData);
    }
}
