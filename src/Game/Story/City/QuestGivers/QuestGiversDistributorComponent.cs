/*
 * Keeps the list of who in this scene has a task. AssignQuestGivers builds it anew at start and
 * whenever a goal completes itself: goals of this story point first, then, in the city alone, side
 * character stories and timer givers. For goals and stories it finds the object, takes the giver
 * on it, calls its Init and keeps the result. Between rebuilds the same list changes in two ways:
 * a launched story is appended, and the tournament's end takes the timer givers out.
 */
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Gives each open goal of a scene to whoever asks for it there, and at home each story to the thing that leads into it.</summary>
public sealed class QuestGiversDistributorComponent : FrameworkBehaviour<QuestsModule>, IQuestGiversDistributor
{
    private const string From = "map";

    private readonly List<IQuestGiver?> _activeQuestGivers = [];

    [Inject] private QuestsModule _quests = null!;
    [Inject] private QuestsResourcesProvider _questsResources = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;
    [Inject] private IQuestTimersQuestGiverProvider _timerQuestGivers = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;

    [Authored, StoryPointId] private int _storyPointId = 0;
    [Authored] private IQuestGiversObjectsProvider? _objectsProvider = null;
    [Authored] private ICharactersDataLoader? _people = null;

    /// <summary>
    /// This is the live list, not a copy: a caller that loops over it while AssignQuestGivers runs
    /// gets an InvalidOperationException.
    /// </summary>
    public IReadOnlyList<IQuestGiver?> ActiveQuestGivers => _activeQuestGivers;

    /// <summary>
    /// The first match wins. Goals are added before stories, so where a goal and a story share a
    /// city object, the goal's entry is found. Empty entries fail the type test.
    /// </summary>
    public IQuestGiver? GetActiveQuestGiver(QuestGiverTypeIdPair pair) =>
        _activeQuestGivers.Find(giver => giver?.QuestGiverType == pair.Type && giver.Id == pair.Id);

    public void AssignQuestGivers()
    {
        // Every rebuild creates its temporary objects again, so the old ones must go before the
        // list that knows them is cleared; otherwise they would stand beside the new ones. Exists
        // skips those that are already gone.
        foreach (var giver in _activeQuestGivers)
            if (giver is { QuestGiverType: QuestGiverType.TemporaryObject } && giver.GiverObject.Exists())
                giver.GiverObject.Destroy();
        _activeQuestGivers.Clear();
        // A giver of several goals has the first of them, which is the one that counts levels.
        var taken = new HashSet<QuestGiverTypeIdPair>();
        // The call to taken.Add comes last, so a goal that fails another test doesn't use up the
        // giver. If two open goals name city object 7, the first adds the pair, and for the second
        // Add returns false. The pair stays taken even if nobody was found for it.
        foreach (var goal in _quests.GetAllAvailableGoals())
            if (goal.StoryPointId == _storyPointId && !goal.IsCompleted && _quests.GetQuest(goal.ParentQuestId)!.IsGoalUnlocked(goal)
                && goal.QuestGiverInfo is { } info && taken.Add(info.QuestGiverTypeIdPair))
                _activeQuestGivers.Add(Assign(goal, info));
        // The result is dropped because this overload puts the giver into the list itself; the one
        // for goals leaves that to its caller.
        if (_storyPointId == (int)StoryPointId.City)
            foreach (var quest in _sideCharacterQuestsLauncher.LaunchedSideCharacterQuestsById.Values)
                Assign(quest);
        if (_storyPointId == (int)StoryPointId.City)
            _activeQuestGivers.AddRange(_timerQuestGivers.GetTimerQuestGivers(Find));
    }

    protected override void OnStart()
    {
        _quests.OnQuestGoalAutoCompleted += OnQuestGoalAutoCompleted;
        _sideCharacterQuestsLauncher.OnSideCharacterQuestLaunched += OnSideCharacterQuestLaunched;
        _championsTournament.OnTournamentBecomeInactive += OnChampionsTournamentCompleted;
        AssignQuestGivers();
    }

    protected override void OnDestroy()
    {
        // If nothing was injected, OnStart can't have subscribed, so there is nothing to undo.
        if (_quests is null)
            return;
        _quests.OnQuestGoalAutoCompleted -= OnQuestGoalAutoCompleted;
        _sideCharacterQuestsLauncher.OnSideCharacterQuestLaunched -= OnSideCharacterQuestLaunched;
        _championsTournament.OnTournamentBecomeInactive -= OnChampionsTournamentCompleted;
    }

    private void OnQuestGoalAutoCompleted(IQuest quest, int goalId, int stageBefore, bool isByTester) => AssignQuestGivers();

    /// <summary>The story goes on, and nobody waits any more.</summary>
    private void OnChampionsTournamentCompleted()
    {
        // The bubbles are hidden first, as the list is what leads to them here. OfType passes over
        // the empty entries.
        foreach (var giver in _activeQuestGivers.OfType<ITimerQuestGiver>())
            giver.QuestGiverBubbleController?.UpdateBubbleViewVisibility(false);
        _activeQuestGivers.RemoveAll(giver => giver is ITimerQuestGiver);
    }

    private void OnSideCharacterQuestLaunched(ISideCharacterQuest quest) => Assign(quest)?.ShowBubble();

    /// <summary>One whose thing isn't there yet waits for the next visit.</summary>
    private ISideCharacterQuestGiver? Assign(ISideCharacterQuest quest)
    {
        // A story gets a giver only while it is not ready for completion and names a city object.
        // The giver must sit on that very object; for goals it may also sit below it.
        if (quest.IsReadyForComplete() || quest.QuestGiverInfo is not { QuestGiverTypeIdPair: (QuestGiverType.CityObject, var id) } info
            || FindCityObject(id)?.GetComponent<ISideCharacterQuestGiver>() is not { } giver)
            return null;
        giver.Init(quest, QuestGiverType.CityObject, id, "bubble");
        info.Position = giver.GiverObject.Transform.Position;
        _activeQuestGivers.Add(giver);
        return giver;
    }

    private IGoalQuestGiver? Assign(Goal goal, IQuestGiverInfo info)
    {
        var (type, id) = info.QuestGiverTypeIdPair;
        // A goal without a giver is logged and leaves an empty entry, and the other goals still
        // get theirs.
        if (Find(info)?.GetComponentInChildren<IGoalQuestGiver>() is not { } giver)
        {
            Log.Error($"Nobody can give goal {goal.Id} of quest {goal.ParentQuestId}: {type} {id} is not there, or is no giver.");
            return null;
        }
        giver.Init(goal, type, id, From);
        // A temporary object was itself placed by info.Position, so only givers that stand in the
        // scene write their place back.
        if (type != QuestGiverType.TemporaryObject)
            info.Position = giver.GiverObject.Transform.Position;
        return giver;
    }

    /// <summary>
    /// For a temporary object this is no mere search: each call makes another one. Call it once per
    /// giver and rebuild. An unlisted type gives null.
    /// </summary>
    private SceneObject? Find(IQuestGiverInfo info) => info.QuestGiverTypeIdPair switch
    {
        (QuestGiverType.CityObject, var id) => FindCityObject(id),
        (QuestGiverType.Character, var id) => _people?.GetCharacterById((CharacterId)id)?.SceneObject,
        (QuestGiverType.TemporaryObject, var id) => CreateTemporaryObject(id, info.Position),
        _ => null,
    };

    private SceneObject? FindCityObject(int id) =>
        _objectsProvider?.QuestGiversObjects.FirstOrDefault(candidate => candidate.GetComponent<CityObject>()?.Id == id);

    private SceneObject? CreateTemporaryObject(int id, Vector3 position)
    {
        if (_questsResources.GetTemporaryObjectTemplateById(id) is not { } template)
            return null;
        var created = _instantiator.Create(template, SceneObject);
        created.Transform.Position = position;
        return created;
    }
}
