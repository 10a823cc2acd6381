using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests.Impl;

public enum BubbleNotificationType
{
    NewGoal = 0,
    GoalUpdate = 1,
    GoalComplete = 2,
}

/// <summary>Something about quests that the player will see when nothing else goes on. Its executor picks the data by their types.</summary>
public abstract class QuestsStoryPointEvent(StoryPointEventType type, params object?[] data) : IStoryPointEvent
{
    private readonly DataProvider _dataProvider = new(data);

    public StoryPointEventType StoryPointEventType => type;

    public IDataProvider GetDataProvider() => _dataProvider;
}

/// <summary>The end of a quest, and the window behind it.</summary>
public sealed class QuestCompleteCutsceneShowStoryPointEvent(ICutsceneData cutscene, Quest quest, bool isWindowDisabled)
    : QuestsStoryPointEvent(StoryPointEventType.QUEST_COMPLETE_CUTSCENE_SHOW, cutscene, quest, isWindowDisabled);

public sealed class QuestBubbleGoalCompleteStoryPointEvent(BubbleNotificationType notificationType, bool isBubbleShowingDisabled)
    : QuestsStoryPointEvent(StoryPointEventType.QUEST_BUBBLE_GOAL_COMPLETE, notificationType, isBubbleShowingDisabled);

public sealed class QuestBubbleAddStoryPointEvent(BubbleNotificationType notificationType, bool isBubbleShowingDisabled)
    : QuestsStoryPointEvent(StoryPointEventType.QUEST_BUBBLE_ADD, notificationType, isBubbleShowingDisabled);

/// <summary>A goal is nearer than it was.</summary>
/// <param name="goalIcon">Its picture.</param>
public sealed class QuestBubbleGoalUpdateStoryPointEvent(Sprite? goalIcon, BubbleNotificationType notificationType, bool isBubbleShowingDisabled)
    : QuestsStoryPointEvent(StoryPointEventType.QUEST_BUBBLE_GOAL_UPDATE, goalIcon, notificationType, isBubbleShowingDisabled);

/// <summary>If repeatable, what comes next begins while the cut scene plays.</summary>
public sealed class QuestStartCutsceneShowStoryPointEvent(ICutsceneData cutscene, bool isRepeatable)
    : QuestsStoryPointEvent(StoryPointEventType.QUEST_START_CUTSCENE_SHOW, cutscene, isRepeatable);

public sealed class QuestGoalCompleteCutsceneShowStoryPointEvent(ICutsceneData cutscene)
    : QuestsStoryPointEvent(StoryPointEventType.QUEST_GOAL_COMPLETE_CUTSCENE_SHOW, cutscene);

public sealed class LastGoalCompleteCutsceneShowStoryPointEvent(ICutsceneData cutscene)
    : QuestsStoryPointEvent(StoryPointEventType.LAST_GOAL_COMPLETE_CUTSCENE_SHOW, cutscene);

public sealed class QuestGoalStartCutsceneShowStoryPointEvent(ICutsceneData cutscene)
    : QuestsStoryPointEvent(StoryPointEventType.QUEST_GOAL_START_CUTSCENE_SHOW, cutscene);

/// <summary>What people say at a place of the story about the quest that is played.</summary>
public sealed class ShowGameStageCutsceneStoryPointEvent(ICutsceneData cutscene, bool isFirstSceneOpening)
    : QuestsStoryPointEvent(StoryPointEventType.SHOW_GAME_STAGE_CUSTSCENE, cutscene, isFirstSceneOpening);

public sealed class ChapterCompleteDialogShowEvent(ChapterViewData? completedChapter)
    : QuestsStoryPointEvent(StoryPointEventType.SHOW_CHAPTER_COMPLETE_DIALOG, completedChapter);

public sealed class ChapterStartDialogShowEvent()
    : QuestsStoryPointEvent(StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG, StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG);

public sealed class ChapterDelayedStartEvent()
    : QuestsStoryPointEvent(StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG_DELAYED, StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG_DELAYED);

/// <summary>The league begins or ends.</summary>
public sealed class ShowTournamentCutsceneStoryPointEvent(ICutsceneData cutscene)
    : QuestsStoryPointEvent(StoryPointEventType.SHOW_CHAMPIONS_TOURNAMENT_CUTSCENE, cutscene, StoryPointEventType.SHOW_CHAMPIONS_TOURNAMENT_CUTSCENE);
