using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LiveOps.Impl;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Tells players who have missed all that is said about people where it stands.</summary>
public sealed class CharactersFactsTutorial(
    CharactersFactsController facts, CharactersFactsConfig config, ICutScenes cutScenes, ICutScenesSavesPart cutScenesSave) : ILiveOpsTutorial
{
    public bool CanWait => true;

    public bool IsTutorialDue =>
        facts.WatchedFactsCount == 0 && facts.KnownFactsCount >= config.FactsUntilLesson && !config.Lesson.IsEmpty && !cutScenesSave.WasCutSceneShown(config.Lesson.Name);

    public Task ShowTutorial() => cutScenes.PlayCutscene(config.Lesson);
}
