using Engine.Graphs;
using Orvat.Framework.Cheats;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Plays any cut scene, and leads testers past them.</summary>
public sealed class CutScenesCheatsPart : BaseCheatsPartGeneric<CutScenesModule>
{
    private const string Category = "CutScenes";

    /// <summary>Where cut scenes are kept; other graphs lead people, levels and lessons.</summary>
    private static readonly string[] _places = ["city/scenes/", "lighthouse/", "quests/talks/", "settlement/visits/"];

    [Inject] private IScenes _scenes = null!;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Field<string>(Category, "Start Cutscene", Start),
        Toggle(Category, "Disable All CutScenes", () => Module.IsAllCutScenesDisabled, Disable),
        Button(Category, "Play current cutscene", Module.PlayCurrentCutscene),
        Button(Category, "Pause current cutscene", Module.PauseCurrentCutscene),
        Button(Category, "Skip current cutscene", () =>
        {
            Module.SkipCurrentCutscene();
            _scenes.ReloadCurrentScene().Forget();
        }),
    ];

    /// <summary>All that the story has, in their folders.</summary>
    [CheatsGroup($"{Category}/All", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> All() =>
        from entry in Engine.Assets.Entries
        where entry.Kind == ContentKind.Data && _places.Any(place => entry.Id.StartsWith(place, StringComparison.Ordinal)) && Engine.Assets.Load<object>(entry.Id) is Graph
        orderby entry.Id
        select Button(entry.Id[..entry.Id.LastIndexOf('/')], entry.Id[(entry.Id.LastIndexOf('/') + 1)..], () => Start(entry.Id));

    private void Start(string id)
    {
        if (Engine.Assets.Load<Graph>(id) is { } graph)
            Module.SetCurrentCutscene(graph);
    }

    private void Disable(bool isDisabled)
    {
        var wasPlaying = Module.CurrentCutscene.CurrentValue is not null;
        Module.IsAllCutScenesDisabled = isDisabled;
        // What the cut scene would have changed until its end is seen only after a new start.
        if (isDisabled && wasPlaying)
            _scenes.ReloadCurrentScene().Forget();
    }
}
