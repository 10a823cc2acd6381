using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Tasks;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Brings those into the city who live there, and lets them go about their day between two scenes.</summary>
public sealed class CharactersDataLoader : FrameworkBehaviour<ICharactersControlMechanism>, ICharactersDataLoader
{
    private readonly Dictionary<CharacterId, ICharacter> _characters = [];

    [Inject] private ICharactersControlMechanism _mechanism = null!;
    [Inject] private CharactersResourcesProvider _resources = null!;
    [Inject] private CharactersControlByQuestConfig _places = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IQuests _quests = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>Its tasks find the people through it.</summary>
    [Authored] private GraphRunner _cutScenePlayer = null!;

    public ICharacter? GetCharacterById(CharacterId id)
    {
        if (_characters.TryGetValue(id, out var found) && found.SceneObject.Exists())
            return found;
        Log.Error($"Unable to find character {id}");
        return null;
    }

    public void SetAllCharacterMovementFree()
    {
        foreach (var character in _characters.Values)
            character.IsFree = false;
    }

    public void SetAllCharacterDefaultAnimation()
    {
        foreach (var character in _characters.Values)
            character.Animation.ResetAnimationTriggers();
    }

    public void SetCharacterVisibility(CharacterId id, bool isVisible) => GetCharacterById(id)?.SceneObject.SetActive(isVisible);

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _cutScenePlayer.Blackboard.Set(nameof(CharactersDataLoader), this);
        Populate();
    }

    protected override void OnStart()
    {
        _quests.OnQuestGoalAutoCompleted += OnQuestGoalAutoCompleted;
        _cutScenes.OnCutSceneComplete += OnCutSceneComplete;
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _quests.OnQuestGoalAutoCompleted -= OnQuestGoalAutoCompleted;
        _cutScenes.OnCutSceneComplete -= OnCutSceneComplete;
    }

    private void Populate()
    {
        List<ActionTask> tasksOfScenes = [.. FindTasksOfScenes()];
        // Nobody shall stand where somebody else is about to act.
        HashSet<string> takenWaypoints = [.. tasksOfScenes.OfType<IWaypointTask>().SelectMany(task => task.Waypoints)];
        foreach (var id in _mechanism.ActiveCharacters)
        {
            if (!_characters.ContainsKey(id) && Create(id) is { } created)
                _characters.Add(id, created);
            if (!_characters.TryGetValue(id, out var character))
                continue;
            character.SetTriggers(takenWaypoints);
            if (tasksOfScenes.OfType<PresetCharacterToWaypoint>().FirstOrDefault(task => task.CharacterId == id) is { } entrance)
                entrance.Place(character, _places);
            character.SceneObject.SetActive(_mechanism.TryGetCharacterVisibility(id));
        }
        foreach (var id in _characters.Keys.Except(_mechanism.ActiveCharacters).ToArray())
        {
            _characters[id].SceneObject.Destroy();
            _characters.Remove(id);
        }
    }

    private ICharacter? Create(CharacterId id)
    {
        if (_resources.GetCharacterTemplate(id) is { } reference && _assets.GetAsset(reference) is { } template)
            return _instantiator.Create(template, SceneObject).RequireComponent<ICharacter>();
        Log.Error($"{id} lives in the city, but nobody made a figure for them");
        return null;
    }

    private IEnumerable<ActionTask> FindTasksOfScenes() => _storyPointEvents.StoryPointEventsList
        .Select(waiting => waiting.GetDataProvider()?.GetData<ICutsceneData>()).OfType<CutsceneDataStruct>()
        .SelectMany(cutscene => cutscene.Cutscene?.Actions ?? []);

    private void OnQuestGoalAutoCompleted(IQuest quest, int goalId, int stageBefore, bool isByTester)
    {
        // No scene shows what a tester leaves out.
        _mechanism.ActivateWaitingTriggers();
        Populate();
    }

    private void OnCutSceneComplete(ICutsceneData cutscene)
    {
        foreach (var character in _characters.Values)
            character.IsFree = true;
    }
}
