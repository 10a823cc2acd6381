using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;

namespace Orvat.DeveVudodad.City;

/// <summary>Something or somebody in a scene that has a task for the player.</summary>
public interface IQuestGiver
{
    QuestGiverType QuestGiverType { get; }

    int Id { get; }

    SceneObject GiverObject { get; }

    IQuestGiverBubbleController? QuestGiverBubbleController { get; }

    bool IsTaskExist();

    /// <summary>Opens what starts the task. Told with the name of the place where the player wished it; none where the giver names it.</summary>
    void ShowGoalStartPoint(string? from, Action? onComplete);
}

/// <summary>Shows by a bubble that there is a task.</summary>
public interface IQuestGiverBubbleController
{
    bool IsQuestGiverActive { get; }

    void UpdateBubbleViewVisibility(bool isVisible);

    /// <summary>The bubble floats over it.</summary>
    Transform BubbleReferenceTransform { get; }
}

public interface IGoalQuestGiver : IQuestGiver
{
    void Init(IGoal? goal, QuestGiverType type, int id, string from);
}

public interface IGoalQuestGiverBubbleController : IQuestGiverBubbleController
{
    void SetGoal(IGoal? goal);

    /// <summary>It leads to the league.</summary>
    void SetTournament();
}

/// <summary>Something that leads into the story of its owner.</summary>
public interface ISideCharacterQuestGiver : IQuestGiver
{
    string QuestId { get; }

    int CharacterId { get; }

    void Init(ISideCharacterQuest sideCharacterQuest, QuestGiverType type, int id, string from);

    void ShowBubble();
}

public interface ISideCharacterQuestGiverBubbleController : IQuestGiverBubbleController
{
    void SetSideCharacterQuest(ISideCharacterQuest? sideCharacterQuest);
}

/// <summary>Something or somebody that waits for a quest's day, too.</summary>
public interface ITimerQuestGiver : IQuestGiver
{
    void Init(QuestGiverTypeIdPair pair);
}

public interface ITimerQuestGiverBubbleController : IQuestGiverBubbleController
{
    void Init();
}

/// <summary>Knows who shows the players of the league when the story goes on.</summary>
public interface IQuestTimersQuestGiverProvider
{
    /// <param name="find">Finds a giver's object in the open scene, or makes it.</param>
    /// <returns>At most one.</returns>
    IReadOnlyList<ITimerQuestGiver> GetTimerQuestGivers(Func<IQuestGiverInfo, SceneObject?> find);
}

/// <summary>What in a scene can be a giver.</summary>
public interface IQuestGiversObjectsProvider
{
    IEnumerable<SceneObject> QuestGiversObjects { get; }
}

/// <summary>Knows who in the open scene has which task.</summary>
public interface IQuestGiversDistributor
{
    /// <summary>In the order of the tasks; one that was not found is none.</summary>
    IReadOnlyList<IQuestGiver?> ActiveQuestGivers { get; }

    IQuestGiver? GetActiveQuestGiver(QuestGiverTypeIdPair pair);

    void AssignQuestGivers();
}

/// <summary>Whether the camera is on its way to a giver, whose window opens next.</summary>
public interface ICityQuestGiverCameraFocusGate
{
    bool IsQuestGiverCameraFocusActive { get; }

    void BeginQuestGiverCameraFocus();

    void EndQuestGiverCameraFocus();

    void Reset();
}
