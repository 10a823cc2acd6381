/*
 * Binds the features that carry the story: cut scenes, story point events, characters, city,
 * tutorials and settlement. Each authored asset goes to an extension method that does the
 * feature's own bindings, so this class holds only the choice of features and their data. Unlike
 * MainInstaller it resolves nothing while it runs, so it asks for no earlier binding by itself.
 */
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;
using Orvat.DeveVudodad.SkipButton.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.DeveVudodad.WhatsNew.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Input.Impl;
using Orvat.HollinOfUsko.Perks.Impl;
using Orvat.HollinOfUsko.Settlement;
using Orvat.HollinOfUsko.Settlement.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds what tells the story, whatever scene is open.</summary>
public sealed class StoryInstaller : ContextInstaller
{
    [Authored] private CutScenesResourcesProvider _cutScenes = null!;
    [Authored] private StoryPointEventsResourcesProvider _storyPointEvents = null!;
    /// <summary>
    /// Fields of this kind are handed on as references, not as loaded assets. An unset one is an
    /// empty reference and not null, so a missing asset does not show up as a null field here.
    /// </summary>
    [Authored] private AssetReference<CharactersResourcesProvider> _characters = new();
    [Authored] private AssetReference<DialogsResourcesProvider> _dialogs = new();
    [Authored] private CharactersControlByQuestConfig _places = null!;
    [Authored] private AssetReference<CharactersFactsConfig> _charactersFacts = new();
    [Authored] private SkipCutsceneResourcesProvider _skipping = null!;
    [Authored] private CityResourcesProvider _city = null!;
    [Authored] private AreasResourcesProvider _areas = null!;
    [Authored] private UskoCityCameraConfig _cityCamera = null!;
    [Authored] private TutorialResourcesProvider _tutorials = null!;
    [Authored] private PreloadedViewsConfig _preloadedViews = null!;
    [Authored] private AssetReference<SettlementResourcesProvider> _settlement = new();
    [Authored] private AssetReference<PerksResourcesProvider> _perks = new();

    public override void InstallBindings()
    {
        Container.BindCutScenes(_cutScenes);
        Container.BindStoryPointEvents(_storyPointEvents);
        // Characters and their dialogs go in together; where characters are placed by quest and
        // the facts about them follow in two calls of their own.
        Container.BindCharacterModule(_characters, _dialogs);
        Container.BindCharactersControl(_places);
        Container.BindCharactersFacts(_charactersFacts);
        Container.BindSkipCutscene(_skipping);
        Container.Bind<WhatsNewStoryPointEventSender>();
        Container.BindWhatsNewEvents();
        Container.BindCity(_city, _areas, _cityCamera);
        Container.BindTutorials(_tutorials);
        Container.BindPreloadedViews(_preloadedViews);
        // Perks have no call of their own: their reference travels with the settlement's, so
        // taking this line out removes both.
        Container.BindSettlement(_settlement, _perks);
    }
}
