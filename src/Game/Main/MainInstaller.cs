using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Scenes;
using Orvat.Framework.Scenes.Impl;
using Orvat.Framework.Sound.Impl;
using Orvat.Framework.SystemMessages;
using Orvat.Framework.SystemMessages.Impl;
using Orvat.Framework.TimeScale.Impl;
using Orvat.Framework.Tracker;
using Orvat.HollinOfUsko.Balance.Impl;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.LevelsRoad;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Sound.Data;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds the services that serve the whole game.</summary>
public sealed class MainInstaller : ContextInstaller
{
    [Authored] private GuiResourcesProvider _gui = null!;
    [Authored] private InputResourcesProvider _input = null!;
    [Authored] private ScenesResourcesProvider _scenes = null!;
    [Authored] private SoundResourcesProvider _sounds = null!;
    [Authored] private LanguageMap _languages = null!;
    [Authored] private SystemMessagesResourcesProvider _systemMessages = null!;
    [Authored] private ProtoBalance _balance = null!;
    [Authored] private TokensResourcesProvider _tokens = null!;
    [Authored] private ShopResourcesProvider _shops = null!;
    [Authored] private CommonMatch3Config _match3 = null!;
    [Authored] private LevelsBalanceConfig _levelsBalance = null!;
    [Authored] private LevelSelectorsResourcesProvider _levelSelectors = null!;
    [Authored] private LevelsRoadConfig _road = null!;

    public override void InstallBindings()
    {
        BindInterface();
        Container.BindBalance(_balance);
        Container.BindTokens(_tokens, _shops);
        BindMocks();
        Container.BindAll<TimeScaleController>();
        Container.BindMatch3(_match3, _levelsBalance);
        Container.BindLevelsRoad(_road);
        Container.BindLevelSelectors(_levelSelectors, new ChampionsTournamentResourcesProvider());
    }

    private void BindInterface()
    {
        Container.BindAssetsModule();
        Container.BindGui(_gui);
        Container.BindInput(_input);
        Container.BindDraggableCamera();
        Container.BindHud();
        Container.BindScenesModule(_scenes);
        Container.BindSound(_sounds);
        Container.BindLocalization(_languages, null);
        Container.BindSystemMessages(_systemMessages);
        Container.BindBubbleHints();
        Container.BindAll<LocalizationSettings>().ToInstance(new LocalizationSettings());
        Container.BindAll<SoundSettings>().ToInstance(new SoundSettings { IsSoundEnabled = true, IsMusicEnabled = true });
    }

    private void BindMocks()
    {
        Container.BindAll<MockTracker>();
        Container.BindAll<MockLiveOpsActionLauncher>();
        Container.BindAll<MockStoryPoints>();
        Container.BindMatch3Mocks();
    }
}
