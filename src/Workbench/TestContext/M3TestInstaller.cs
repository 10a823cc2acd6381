using Engine;
using Engine.Injection;
using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.OrvatTween.Impl;
using Orvat.Framework.Platforms;
using Orvat.Framework.Scenes.Impl;
using Orvat.Framework.Sound.Impl;
using Orvat.Framework.User;
using Orvat.Framework.User.Impl;
using Orvat.HollinOfUsko.Analytics;
using Orvat.HollinOfUsko.Balance.Impl;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Main;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.SyncData;
using Orvat.HollinOfUsko.Utils;
using Workbench.Levels;

namespace Tests.Context.Scripts;

/// <summary>Binds the real levels, and substitutes for everything around them: no quests, no events, no sound, no file of the player's.</summary>
public sealed class M3TestInstaller : ContextInstaller
{
    [Authored] private LanguageMap _languageMap = null!;
    [Authored] private ScenesResourcesProvider _scenesResourcesProvider = null!;
    [Authored] private GuiResourcesProvider _guiResourcesProvider = null!;
    [Authored] private CommonMatch3Config _commonMatch3Config = null!;
    [Authored] private TokensResourcesProvider _tokensResourcesProvider = null!;
    [Authored] private ShopResourcesProvider _shopResourcesProvider = null!;
    [Authored] private ProtoBalance _baseBalanceAsset = null!;
    [Authored] private InputResourcesProvider _inputResourcesProvider = null!;
    [Authored] private LevelsBalanceConfig _levelsBalanceConfig = null!;
    [Authored] private ProtoRemoteConfig _remoteConfig = null!;
    [Authored] private Match3SegmentationConfigProvider _match3SegmentationConfigProvider = null!;

    public override void InstallBindings()
    {
        TweenHelper.Init();
        Container.BindInterface(_guiResourcesProvider, _inputResourcesProvider, _scenesResourcesProvider, _languageMap, null);
        Container.BindBubbleHints();
        Container.BindAll<LocalizationSettings>().ToInstance(new LocalizationSettings());
        var remoteConfig = _remoteConfig.LoadData() ?? new RemoteConfig();
        BindTechAnalytics(remoteConfig);
        BindSave();
        Container.BindLevelsAlone<Match3Module>(_commonMatch3Config, _levelsBalanceConfig, _baseBalanceAsset, _tokensResourcesProvider, _shopResourcesProvider);
        if (remoteConfig.FirebaseAnalyticsEnable == true)
            Container.BindSignal<OnCollectPerformanceData, M3TestsTechAnalyticsAssistant>((assistant, signal) => assistant.OnCollectPerformanceData(signal));
        Container.BindMatch3Segmentation(_match3SegmentationConfigProvider);
        Container.BindAll<LoseRateProvider>();
        BindSubstitutes();
        Container.BindAll<M3TestInitializable>();
    }

    /// <summary>Whoever wants to know how smoothly recorded games run switches it on in the configuration.</summary>
    private void BindTechAnalytics(RemoteConfig remoteConfig)
    {
        if (remoteConfig.FirebaseAnalyticsEnable != true)
        {
            Container.Bind<ITechAnalytics>().To<MockTechAnalytics>();
            return;
        }
        Container.Bind<RemoteConfig>().ToInstance(remoteConfig);
        Container.BindAll<EventJournal>();
        Container.BindAll<FirebaseAnalyticsService>();
        Container.Bind<M3TestsTechAnalyticsAssistant>();
    }

    private void BindSave()
    {
        Container.BindPersistentStorage();
        Container.Bind<IDeviceId>().To<DeviceId>();
        Container.Bind<IPersistentDataPathManager>().To<PersistentDataPathManager>();
        Container.BindAll<StorageDataManager>();
        Container.BindSaveState();
    }

    private void BindSubstitutes()
    {
        Container.BindAll<SoundModuleMock>();
        Container.BindAll<MockCharacters>();
        Container.BindAll<MockSaveEventDispatcher>();
        Container.BindAll<MockLiveOpsActionsLauncher>();
        Container.BindAll<MockM3TestsLevelsChart>();
        Container.BindAll<MockCutScenes>();
        Container.BindAll<CutScenesResourcesProvider>().ToInstance(new CutScenesResourcesProvider());
        Container.BindAll<MockQuests>();
        Container.BindAll<MockCascade>();
        Container.BindAll<LevelRewardDoublingService>();
        Container.BindAll<MockLavaQuest>();
        Container.BindAll<MockDevicesPerformanceTierDeterminant>();
        Container.BindAll<MockFirebaseRemoteConfigProvider>();
        Container.BindAll<DiscSpaceUtilsMock>();
    }
}
