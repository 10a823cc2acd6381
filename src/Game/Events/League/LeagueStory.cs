using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Tells at home how the league begins and ends.</summary>
public sealed class LeagueStory(
    ChampionsTournamentResourcesProvider resources, IAssets assets, IStoryPointEvents storyPointEvents, ICutScenesSavesPart cutScenesSave)
{
    public bool WasEndTold => WasTold(resources.CompleteTournamentCutsceneData);

    /// <summary>That it opens once more.</summary>
    public bool WasReturnTold => WasTold(resources.StartTournamentCutsceneData);

    public void TellOfTheStart(bool isFirst, bool isQuestWaiting) => TellAtHome((isFirst, isQuestWaiting) switch
    {
        (true, true) => resources.FirstStartTournamentCutsceneDataWithQuestTimer,
        (true, false) => resources.FirstStartTournamentCutsceneData,
        (false, true) => resources.StartTournamentCutsceneDataWithQuestTimer,
        (false, false) => resources.StartTournamentCutsceneData,
    });

    public void TellOfTheEnd(bool isQuestWaiting)
    {
        // Who hasn't seen how it began would be led to a tent that is gone.
        storyPointEvents.ExcludeEventsOfType<ShowTournamentCutsceneStoryPointEvent>();
        TellAtHome(isQuestWaiting ? resources.CompleteTournamentCutsceneDataWithQuestTimer : resources.CompleteTournamentCutsceneData);
    }

    /// <summary>Whoever is at home already needn't leave for it.</summary>
    public void TellNow() => storyPointEvents.RunStoryPointEventsForcefully(true);

    private void TellAtHome(AssetReferenceCutsceneDataStruct scene) =>
        storyPointEvents.AddStoryPointEvent(new ShowTournamentCutsceneStoryPointEvent(Read(scene)), isAddSameTypeEventAllowed: true);

    private bool WasTold(AssetReferenceCutsceneDataStruct scene) => cutScenesSave.WasCutSceneShown(Read(scene).Name);

    private CutsceneDataStruct Read(AssetReferenceCutsceneDataStruct scene) => new() { Cutscene = assets.GetAsset(scene.Cutscene) };
}
