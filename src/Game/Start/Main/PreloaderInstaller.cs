/*
 * Picks the remote configuration by the build's environment and then binds services whose form
 * depends on it. RemoteConfigProvider is made by hand because its RemoteConfig is needed while
 * bindings are still being written: BindConfigured and the call to BindInterface both read from
 * it. MainInstaller and CheckSupportedVersion ask the container for a RemoteConfig too, so it must
 * be bound before they run.
 */
using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.AppTime.Impl;
using Orvat.Framework.Build;
using Orvat.Framework.Build.Impl;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Logger;
using Orvat.Framework.OrvatTween.Impl;
using Orvat.Framework.Scenes.Impl;
using Orvat.Framework.Sound.Impl;
using Orvat.Framework.SystemMessages;
using Orvat.Framework.SystemMessages.Impl;
using Orvat.HollinOfUsko.Balance.Impl;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.FeatureToggle.Impl;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.SystemMessage.Impl;
using Orvat.HollinOfUsko.Welcome;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds what the start itself needs, and the game after it: the log's files, texts, windows, sound, scenes and what the player owns.</summary>
public sealed class PreloaderInstaller : ContextInstaller
{
    [Authored] private FileLoggerOptions _fileLoggerOptions = null!;
    [Authored] private RemoteConfigAggregator _remoteConfigs = null!;
    [Authored] private BuiltInRemoteValues _remoteValues = null!;
    [Authored] private DevProtoLocale _devLocale = null!;
    [Authored] private LanguageMap _languageMap = null!;
    [Authored] private GuiResourcesProvider _guiResourcesProvider = null!;
    [Authored] private InputResourcesProvider _inputResourcesProvider = null!;
    [Authored] private SystemMessagesResourcesProvider _systemMessagesResourcesProvider = null!;
    [Authored] private SoundResourcesProvider _soundResourcesProvider = null!;
    [Authored] private ScenesResourcesProvider _scenesResourcesProvider = null!;
    [Authored] private ProtoBalance _baseBalanceAsset = null!;
    [Authored] private TokensResourcesProvider _tokensResourcesProvider = null!;
    [Authored] private ShopResourcesProvider _shopResourcesProvider = null!;
    [Authored] private CommonMatch3Config _commonMatch3Config = null!;

    public override void InstallBindings()
    {
        TweenHelper.Init();
        // The BuildDescriptionProvider is made on the spot, since BindBuildDescription comes only
        // further down and the environment is needed now.
        var remoteConfigProvider = new RemoteConfigProvider(_remoteConfigs.GetRemoteConfig(new BuildDescriptionProvider().RemoteEnvironment));
        // The provider that yields the configuration is also the analytics sender, so both roles
        // share one object and its state.
        Container.Bind<ITechAnalyticsSender>().ToInstance(remoteConfigProvider);
        // This object is taken before GetRemoteConfig is called, so whatever that call learns
        // shows up here only if it is written into this same instance.
        Container.Bind<RemoteSyncAnalyticsData>().ToInstance(remoteConfigProvider.SyncAnalyticsData);
        var remoteConfig = remoteConfigProvider.GetRemoteConfig();
        BindConfigured(remoteConfig);
        Container.BindFirstSession();
        Container.BindBuildDescription();
        Container.BindCheckSupportedVersion();
        // AssetsRemoteConfig goes in without a fallback, unlike the sections in BindConfigured,
        // because BindInterface accepts null for it.
        Container.BindInterface(_guiResourcesProvider, _inputResourcesProvider, _scenesResourcesProvider, _languageMap, _devLocale, remoteConfig.AssetsRemoteConfig);
        Container.BindSound(_soundResourcesProvider);
        Container.BindSystemMessages(_systemMessagesResourcesProvider);
        Container.BindAll<DiscSpaceChecker>();
        Container.BindAll<CommonMatch3Config>().ToInstance(_commonMatch3Config);
        Container.BindBalance(_baseBalanceAsset);
        Container.BindFeatureToggle(_remoteValues);
        Container.BindTokens(_tokensResourcesProvider, _shopResourcesProvider);
    }

    private void BindConfigured(RemoteConfig remoteConfig)
    {
        Container.BindAll<RemoteConfig>().ToInstance(remoteConfig);
        // Comparing with true makes a missing flag count as off. With EnableFileLogger true and
        // FileLoggerThread null, the file logger is bound with isThreaded false; with
        // EnableFileLogger null it is not bound here at all.
        if (remoteConfig.EnableFileLogger == true)
            Container.BindFileLogger(_fileLoggerOptions, isThreaded: remoteConfig.FileLoggerThread == true);
        // A section missing from the configuration becomes a new object with its own defaults, so
        // whoever asks for IAppTimeConfig does not get null.
        Container.Bind<IAppTimeConfig>().ToInstance(remoteConfig.AppTimeConfig ?? new AppTimeConfig());
        Container.BindInternetStatus(remoteConfig.InternetStatusRemoteConfig ?? new InternetStatusRemoteConfig());
    }
}
