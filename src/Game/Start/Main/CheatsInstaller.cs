using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.DeveVudodad.WhatsNew.Impl;
using Orvat.Framework;
using Orvat.Framework.AppTime.Cheats;
using Orvat.Framework.AppTime.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Cheats.Impl;
using Orvat.Framework.InputModule.Cheats;
using Orvat.Framework.Localization;
using Orvat.Framework.Logger.Cheats;
using Orvat.Framework.Logger.Console;
using Orvat.Framework.Performance.Cheats;
using Orvat.Framework.Performance.Impl;
using Orvat.Framework.Scenes.Impl;
using Orvat.Framework.SystemMessages.Cheats;
using Orvat.Framework.TimeScale.Cheats;
using Orvat.Framework.User.Impl;
using Orvat.HollinOfUsko.Cheats;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.FeatureToggle.Impl;
using Orvat.HollinOfUsko.LevelsChart.Impl.Cheats;
using Orvat.HollinOfUsko.Localization.Data;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves.Impl;
using Orvat.HollinOfUsko.Settlement.Impl;
using Orvat.HollinOfUsko.SyncData;
using Orvat.HollinOfUsko.Welcome;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds the testers' panel, where testers are, with the pages of those features that the installers before it bind. All others bring theirs.</summary>
public sealed class CheatsInstaller : ContextInstaller
{
    // Loaded only where testers are.
    [Authored] private AssetReference<CheatsResourcesProvider> _cheatsResourcesProvider = new();
    [Authored] private AssetReference<PerformanceResourcesProvider> _performanceResourcesProvider = new();

    public static bool CanEnableCheats(Config? config) => Device.IsDebugBuild || config?.IsCheatsEnabled == true;

    public override void InstallBindings()
    {
        var areAllowed = CanEnableCheats(Container.Resolve<ConfigProvider>().GetConfig());
        Container.BindCheats(areAllowed ? Assets.Load<CheatsResourcesProvider>(_cheatsResourcesProvider.AssetId) : null);
        if (!areAllowed)
            return;
        Container.BindAll<CheatsTreeModelUpdater>();
        Container.SetOrder<CheatsTreeModelUpdater>(1);
        Container.BindAll<PersistentDataManager>();
        Container.BindAll<PerformanceResourcesProvider>().ToInstance(Assets.Load<PerformanceResourcesProvider>(_performanceResourcesProvider.AssetId));
        Container.BindAll<PerformanceModule>();
        Container.Bind<IIdProvider<LanguageAttribute, int>>().To<EnumIdIntDataProvider<LanguageAttribute, Language>>();
        Container.Bind<IIdProvider<QuestIdAttribute, int>>().To<EnumIdIntDataProvider<QuestIdAttribute, QuestId>>();
        Container.Bind<IIdProvider<TokenIdAttribute, int>>().To<EnumIdIntDataProvider<TokenIdAttribute, TokenId>>();
        BindPages();
    }

    private void BindPages()
    {
        Container.BindAll<CheatsModuleCheatsPart>();
        Container.BindAll<UserCheats>();
        Container.BindAll<TimeScaleCheatsPart>();
        Container.BindAll<ResolutionCheatsPart>();
        Container.BindAll<SafeAreaCheatsPart>();
        Container.BindAll<ScenesCheatsPart>();
        Container.BindAll<PersistentDataCheatsPart>();
        Container.BindAll<SyncDataCheatsPart>();
        Container.BindAll<TokenCheatsPart>();
        Container.BindAll<PurchasesCheatsPart>();
        Container.BindAll<UserProfileCheatsPart>();
        Container.BindAll<Match3ModuleCheatsPart>();
        Container.BindAll<LevelsChartCheatsPart>();
        Container.BindAll<Match3SegmentationCheatsPart>();
        Container.BindAll<LoggerCheatsPart>();
        Container.BindAll<SystemMessagesCheatPart>();
        Container.BindAll<LoggerComponentCheatsPart>();
        Container.BindAll<FPSCounterCheatsPart>();
        Container.BindAll<TargetFPSCheatsPart>();
        if (Container.HasBinding<AppTimeModule>())
            Container.BindAll<AppTimeCheatsPart>();
        Container.BindAll<DiagnosticsCheats>();
        Container.BindAll<CutScenesCheatsPart>();
        Container.BindAll<QuestsCheatsPart>();
        Container.BindAll<QuestsTimersCheatsPart>();
        Container.BindAll<CharactersCheatsPart>();
        Container.BindAll<SettlementCheatsPart>();
        Container.BindAll<FeatureToggleCheatsPart>();
        Container.BindAll<CheckSupportedVersionCheat>();
        Container.BindAll<CheckSupportedVersionCheats>();
        Container.BindAll<RemoteConfigCheatsPart>();
        Container.BindAll<WhatsNewCheatsPart>();
        Container.BindAll<LiveOpsCheatsPart>();
    }
}
