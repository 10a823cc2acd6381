/*
 * Registers what a level needs in order to run without the rest of the game. Configs, balance and
 * resource providers come from the caller, the match-3 module is of the type that the caller
 * names, and neighbouring features are mostly mocks. The class keeps no state, but reads
 * LevelStarter.WinStreakStage while it binds. LevelStarter and LevelGame then work with the
 * services of such a container.
 */
using Engine.Injection;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.TimeScale.Impl;
using Orvat.HollinOfUsko.Balance.Impl;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.LevelWindows;
using Orvat.HollinOfUsko.Main;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.WinStreak;
using Tests.Context.Scripts;

namespace Workbench.Levels;

public static class LevelBindings
{
    /// <summary>The real levels, and inert substitutes for those parts of the game that have nothing to do with playing. Needs the player's save.</summary>
    public static void BindLevelsAlone<T>(
        this Container container, CommonMatch3Config config, LevelsBalanceConfig levelsBalance, ProtoBalance balance,
        TokensResourcesProvider tokens, ShopResourcesProvider shops) where T : Match3Module
    {
        container.BindGameSignals();
        container.BindAll<TimeScaleController>();
        // LevelStarter has this config injected as ICommonMatch3Config, not by its class.
        container.BindAll<CommonMatch3Config>().ToInstance(config);
        container.Bind<LevelsBalanceConfig>().ToInstance(levelsBalance);
        container.BindMatch3<T>();
        container.BindBalance(balance);
        container.BindTokens(tokens, shops);
        container.Bind<TokenSellers>();
        container.BindLevelWindows();
        // Game code that asks for one of these features still has to get something, or it couldn't
        // be resolved; so a feature that a level newly depends on needs a binding here as well.
        container.BindAll<MockMegaPinwheel>();
        container.BindAll<SideCharacterQuestsMocks>();
        container.BindAll<SideCharactersQuestsOrderProviderStub>();
        container.BindAll<SideQuestInventorySnapshotProvider>();
        container.BindAll<MockChampionsTournament>();
        container.BindAll<MockQuestStreakModule>();
        // The stage is copied as a number here, so it must be set before the container is filled;
        // a later change doesn't reach this mock.
        container.BindAll<MockWinStreak>().ToInstance(new MockWinStreak(LevelStarter.WinStreakStage));
        container.BindAll<MockHotOffers>();
        container.BindAll<MockContentRemoteConfig>();
        container.BindAll<MockFeatureToggle>();
        container.BindAll<MockExtraMoves>();
        container.BindAll<MockLevelSelectors>();
        container.BindAll<MockStoryPoints>();
        container.BindAll<MockSaveSyncModule>();
        container.BindAll<MockFirstSessionDataProvider>();
        container.BindAll<MockGameProgressData>();
        // Made on the spot and not taken from the player's save, so what was seen in the game has
        // no bearing here.
        container.Bind<ICutScenesSavesPart>().ToInstance(new CutScenesSave());
        container.BindTutorials(new TutorialResourcesProvider());
    }
}
