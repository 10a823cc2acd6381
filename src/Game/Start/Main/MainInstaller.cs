/*
 * Registers the game's own services in one pass and hands each authored asset to the feature that
 * uses it. A RemoteConfig must be resolvable before this runs, because the clock is chosen while
 * the bindings are still being written. The Bind extension methods do the detailed work; this
 * class decides which features are there and with which data.
 */
using Orvat.DeveVudodad.Condition;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.AppTime;
using Orvat.Framework.Assets;
using Orvat.Framework.DevicesPerformance.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.TimeScale;
using Orvat.HollinOfUsko.EscapeController;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.LevelWindows;
using Orvat.HollinOfUsko.Loader.Impl;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds the services of the game itself.</summary>
public sealed class MainInstaller : ContextInstaller
{
    /// <summary>
    /// Fields of type AssetReference start as an empty reference and are passed on as such, and
    /// nothing here loads them. The other fields hold the asset itself and are null until an
    /// authored value is set.
    /// </summary>
    [Authored] private AssetReference<LevelsBalanceConfig> _levelsBalance = new();
    [Authored] private AssetReference<ExtraMovesByFailsResourcesData> _extraMovesByFails = new();
    [Authored] private LevelSelectorsResourcesProvider _levelSelectors = null!;
    [Authored] private LevelPools _levelPools = null!;
    [Authored] private AssetReference<QuestsResourcesProvider> _quests = new();
    [Authored] private AssetReference<InAppPurchasesResourcesProvider> _inAppPurchases = new();
    [Authored] private AssetReference<UserProfileResourcesProvider> _userProfile = new();
    [Authored] private QuitGameResourceProvider _quitGame = null!;
    [Authored] private DevicesPerformanceData _devicesPerformance = null!;

    public override void InstallBindings()
    {
        Container.BindAll<SecondWaveRunner>();
        Container.BindAppTimeModule();
        // RemoteConfig is resolved at once, so a value bound after this line cannot change the
        // choice. The flag is compared with false, so a missing one counts as disabled: true and
        // null both pass true, and an explicit false passes false.
        Container.BindClock(Container.Resolve<RemoteConfig>().IsServerTimeDisabled != false);
        Container.BindFpsDataProvider();
        Container.Bind<DevicesPerformanceData>().ToInstance(_devicesPerformance);
        Container.BindAll<DevicesPerformanceTierDeterminant>().Later();
        Container.BindDraggableCamera();
        Container.BindBubbleHints();
        Container.BindTimeScale();
        Container.BindPurchases(_inAppPurchases).BindConditions();
        Container.BindAsset(_levelsBalance);
        Container.BindMatch3().BindExtraMovesByFails(_extraMovesByFails).BindLevelLeaving();
        Container.BindLevelsChart(_levelPools);
        Container.BindAll<LoseRateProvider>();
        Container.BindLevelWindows();
        Container.BindPressedEscapeController(_quitGame);
        Container.BindLevelSelectors(_levelSelectors);
        // The quest tree, conditions and progress are bound by PremainInstaller; this call adds
        // the quests' resources.
        Container.BindQuests(_quests);
        Container.BindAll<StoryPointsModule>();
        Container.BindUserProfile(_userProfile);
        Container.BindHintEvents();
        Container.BindSettingsEvents();
    }
}
