using Orvat.Framework;

namespace Orvat.DeveVudodad.GameProgress;

/// <summary>A change of the world that a completed goal or quest brings.</summary>
public interface IProgressTrigger;

/// <summary>Tells those who watch the activated triggers what has changed.</summary>
public interface IEventProgressTrigger : IProgressTrigger
{
    EventProgressTriggerType TriggerType { get; }
}

/// <summary>Acts on one object, area or person.</summary>
public interface IEventProgressTriggerWithId : IEventProgressTrigger
{
    int TransmittedId { get; }
}

public interface IEventProgressTriggerWithDataProvider : IEventProgressTrigger
{
    DataProvider DataProvider { get; }
}

/// <summary>Opens a part of the game for good.</summary>
public interface IPersistentProgressTrigger : IProgressTrigger
{
    PersistentProgressTriggerType TriggerType { get; }
}

/// <summary>Stays active only while its quest is the latest.</summary>
public interface ISingleQuestProgressTrigger : IProgressTrigger;

/// <summary>Stays active only while its goal is the latest.</summary>
public interface ISingleQuestGoalProgressTrigger : ISingleQuestProgressTrigger;

/// <summary>Of several, the latest counts.</summary>
public interface ILastCompletedProgressTrigger : IProgressTrigger;

/// <summary>Changes an object of the city.</summary>
public interface ICityObjectTrigger : IProgressTrigger;

/// <summary>Content stores the numbers.</summary>
public enum EventProgressTriggerType
{
    UpgradeCityObject = 0,
    ShowArea = 1,
    InstantiateCityObject = 2,
    RemoveCityObject = 3,
    ImmediateShowArea = 4,
    ImmediateHideArea = 5,
    InstantiateCharacter = 6,
    RemoveCharacter = 7,
    UnlockNewCharacterFacts = 8,
    SetMusic = 9,
    SetCityLoadSceneData = 10,
    UpdateCameraState = 11,
    UpdateCameraBorderState = 12,
    StoryPointProgress = 13,
    ImmediateUpgradeCityObject = 14,
    ControllingWayPointGroups = 15,
    WayPointGroupsLimitation = 16,
    SetCharacterPositions = 17,
    UpgradeCityObjectToState = 18,
    SetCharacterAnimation = 19,
    PlayCutscene = 20,
    SetCharacterPropState = 21,
    ImmediateSetCharacterPropState = 22,
    HideCharacterTrigger = 23,
    ShowCharacterTrigger = 24,
    ImmediateShowCharacterTrigger = 25,
    ImmediateHideCharacterTrigger = 26,
    SetM3Music = 27,
    SetCharacterMaterial = 28,
    ImmediateSetCharacterMaterial = 29,
    SetStoryPointCharacterAnimation = 30,
    UnlockCharacter = 31,
    UnlockSideCharacterQuest = 32,
}

/// <summary>What progress opened for good. Content stores the numbers.</summary>
public enum PersistentProgressTriggerType
{
    UnlockSettlement = 0,
    UnlockUI = 1,
    UnlockNotebook = 2,
    UnlockM3Settings = 3,
    StartBurnLife = 4,
}
