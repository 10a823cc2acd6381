using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Knows how the objects of the story stand, and the music that goes with it.</summary>
public interface IStoryPointsModule : IModule
{
    /// <summary>By story point.</summary>
    IReadOnlyDictionary<int, IMusicData>? CurrentMusicDataBySO { get; }

    M3MusicData? CurrentM3MusicData { get; }

    int GetObjectStateId(int storyPointId, int objectId);

    void SetObjectStateId(int storyPointId, int objectId, int stateId);
}

/// <summary>Something that waits for its turn in the story.</summary>
public interface IStoryPointEvent
{
    StoryPointEventType StoryPointEventType { get; }

    /// <summary>What the scene's executor needs to know.</summary>
    IDataProvider? GetDataProvider();
}

/// <summary>Runs the events of one type in a scene, one after the other. It gets the event's data before it starts.</summary>
public interface IStoryPointEventExecutor : IDataConsumer
{
    void StartEvent();

    bool IsCompleted { get; }

    /// <summary>Drops all events that still wait when it becomes true; none where that cannot happen.</summary>
    ReadOnlyReactiveProperty<bool>? IsCancelled { get; }
}

/// <summary>What happens in the story of a scene beside the player's own doing. Content stores the numbers.</summary>
public enum StoryPointEventType
{
    QUEST_COMPLETE_CUTSCENE_SHOW = 1,
    QUEST_BUBBLE_GOAL_COMPLETE = 2,
    QUEST_BUBBLE_GOAL_UPDATE = 3,
    QUEST_BUBBLE_ADD = 4,
    SHOW_RATE_US = 5,
    UPDATE_QUEST_GIVER_BUBBLES_VISIBILITY = 6,
    UPDATE_HUD_VISIBILITY = 7,
    QUEST_START_CUTSCENE_SHOW = 8,
    QUEST_GOAL_COMPLETE_CUTSCENE_SHOW = 9,
    LAST_GOAL_COMPLETE_CUTSCENE_SHOW = 10,
    SHOW_BUY_LIFE_WINDOW = 11,
    SHOW_GAME_STAGE_CUSTSCENE = 12,
    SHOW_CHAPTER_COMPLETE_DIALOG = 13,
    SHOW_NEW_CHAPTER_DIALOG = 14,
    SHOW_VIEW = 15,
    SHOW_SPECIAL_OFFER_WINDOW = 16,
    SHOW_SETTLEMENT_RESET_LEVEL_PROGRESS_WINDOW = 17,
    QUEST_GOAL_START_CUTSCENE_SHOW = 18,
    ALTERNATIVE_CUTSCENE_SHOW = 19,
    UNLOCK_CAMERA_MOVEMENT = 20,
    SHOW_PURCHSE_CONFIRM = 21,
    SHOW_CHAMPIONS_TOURNAMENT_CUTSCENE = 24,
    SHOW_WHATS_NEW = 25,
    SHOW_LIVE_OPS_ACTIONS_WINDOWS = 26,
    SHOW_LIVE_OPS_EVENTS = 27,
    ACTIVATE_TRIGGER = 28,
    SEND_GIFTS = 29,
    SHOW_BATTLE_PASS_TUTORIAL = 30,
    SHOW_REWARDS_WINDOWS = 31,
    SHOW_USER_PROFILE_TUTORIAL = 32,
    COMPLETE_AUTO_QUEST = 33,
    SHOW_SETTLEMENT_OPEN_SCENE_TUTORIAL = 34,
    RETURN_REWARD = 35,
    DAILY_REWARD = 36,
    UPDATE_SIDE_QUEST = 37,
    SHOW_PROMO = 38,
    SHOW_NEW_CHAPTER_DIALOG_DELAYED = 39,
    SHOW_PUSH_NOTIFICATIONS_PERMISSION = 40,
}

/// <summary>A window that is to open in its turn.</summary>
public readonly record struct CreateViewMetaData(
    SceneObject Template,
    int LayerId,
    ViewOptions ViewOptions = ViewOptions.None,
    IDataProvider? DataProvider = null,
    bool ShowWithDelay = false,
    float ShowDelay = 0,
    Action<IView>? OnViewInited = null);
