/*
 * Matches the people in a scene to the mechanism's active characters. Populate gathers the tasks
 * of cutscenes tied to story point events, places each active character with the waypoints of
 * those tasks barred, prepares their entrances, and finally destroys whoever is no longer active.
 */
using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Tasks;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Brings those into the city who live there.</summary>
public sealed class CharactersDataLoader : BaseCharactersDataLoader
{
    [Inject] private CharactersControlByQuestConfig _places = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;

    protected override void Populate()
    {
        // Kept as a list because it is read again for each character.
        List<ActionTask> tasksOfScenes = [.. FindTasksOfScenes()];
        // Nobody shall stand where somebody else is about to act.
        HashSet<string> takenWaypoints = [.. tasksOfScenes.OfType<IWaypointTask>().SelectMany(task => task.Waypoints)];
        foreach (var id in Mechanism.ActiveCharacters)
        {
            if (GetOrCreate(id) is not { } character)
                continue;
            character.SetTriggers(takenWaypoints);
            character.SceneObject.SetActive(Mechanism.TryGetCharacterVisibility(id));
            // Follows SetTriggers, so entrances are prepared on top of the story's own placing.
            foreach (var entrance in FindEntrances(tasksOfScenes, id))
                entrance.Prepare(character, _places);
        }
        // Copied first, since the loop removes from the map it reads.
        foreach (var id in Characters.Keys.Except(Mechanism.ActiveCharacters).ToArray())
        {
            Characters[id].SceneObject.Destroy();
            Characters.Remove(id);
        }
    }

    /// <summary>With what somebody's part begins, before any time passes.</summary>
    private static IEnumerable<IEntranceTask> FindEntrances(List<ActionTask> tasks, CharacterId id)
    {
        // Waits before their first task don't count. For A, "wait, A enters, B acts, A enters, A
        // does something else, A enters" gives two entrances.
        return tasks.SkipWhile(task => !IsTheirs(task)).TakeWhile(task => task is not WaitActionTask).Where(IsTheirs)
            .TakeWhile(task => task is IEntranceTask).Cast<IEntranceTask>();

        bool IsTheirs(ActionTask task) => task is BaseCharacterActionTask part && part.CharacterId == id;
    }

    /// <summary>
    /// Events without a provider, cutscene data or a cutscene add nothing.
    /// </summary>
    private IEnumerable<ActionTask> FindTasksOfScenes() => _storyPointEvents.StoryPointEventsList
        .Select(waiting => waiting.GetDataProvider()?.GetData<ICutsceneData>()).OfType<CutsceneDataStruct>()
        .SelectMany(cutscene => cutscene.Cutscene?.Actions ?? []);
}
