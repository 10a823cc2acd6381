using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>What is said at a place about a quest that the player has just begun.</summary>
public sealed class CutSceneByQuestData
{
    [Authored] public QuestId QuestId { get; private set; }

    [Authored] public CutsceneDataStruct CutsceneData { get; private set; } = new();

    /// <summary>Only newcomers hear it, right after the scene that shows them the place.</summary>
    [Authored] public bool DontStartIfFirstCutsceneForSceneWasShown { get; private set; }
}

/// <summary>
/// Lets the people of a place talk about the open quests, once about each. While the place itself is shown for the first time, only what is meant for newcomers.
/// </summary>
public sealed class CutSceneExecutorByQuest : FrameworkBehaviour<ICutScenes>
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSave = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private IQuests _quests = null!;

    [Authored] private ISceneData _sceneData = null!;
    [Authored] private List<CutSceneByQuestData> _cutScenesByQuest = [];

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        var isKnown = _cutScenesSave.WasCutSceneShownForFirstSceneOpening(_sceneData.SceneName);
        foreach (var entry in _cutScenesByQuest)
            if ((entry.DontStartIfFirstCutsceneForSceneWasShown ? !isKnown : !_cutScenes.IsPlaying)
                && _quests.AvailableQuests.Contains((int)entry.QuestId) && !_quests.GetQuestById((int)entry.QuestId)!.GetGoals().Any(goal => goal.IsCompleted))
                ShowOnce(entry);
    }

    private void ShowOnce(CutSceneByQuestData entry)
    {
        if (_cutScenesSave.WasCutSceneShownForSceneWithQuest(_sceneData.SceneName, (int)entry.QuestId))
            return;
        _cutScenesSave.AddCutSceneToShownForSceneWithQuest(_sceneData.SceneName, (int)entry.QuestId);
        _storyPointEvents.AddStoryPointEvent(new ShowGameStageCutsceneStoryPointEvent(entry.CutsceneData, isFirstSceneOpening: true), true);
    }
}
