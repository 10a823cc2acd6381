using Engine.Injection;
using NSubstitute;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Game.Tests.LiveOps;

/// <summary>A game that is nothing but its events: their launcher with its save, on a clock that is turned.</summary>
internal sealed class LauncherGame(
    LiveOpsResourcesData resourcesData, IEnumerable<string> kinds, Func<LiveOpsActionLaunchData, LiveOpsActionServices, BaseLiveOpsAction> create) : IDisposable
{
    private readonly TimeProvider _deviceClock = Device.Clock;

    public HostClock Clock { get; } = new();

    public SaveState Save { get; set; } = new() { LiveOpsActionsSave = new(), InApp = new() };

    /// <summary>What would be on the disk.</summary>
    public SaveState? Written { get; private set; }

    /// <summary>The number of the next level.</summary>
    public ReactiveProperty<int> Stage { get; } = new(9);

    public IQuests Quests { get; } = Substitute.For<IQuests>();

    public IInAppPurchasesModule Purchases { get; } = Substitute.For<IInAppPurchasesModule>();

    public IOnboardingCalendar Onboarding { get; } = Substitute.For<IOnboardingCalendar>();

    public InAppPurchasesResourcesProvider Shops { get; } = new();

    public void Dispose() => Device.Clock = _deviceClock;

    public LiveOpsActionsLauncher Start(params LiveOpsActionData[] calendar)
    {
        var signalBus = new SignalBus();
        signalBus.Declare<SaveSignal>(mayBeUnheard: true);
        signalBus.Declare<OnTechActionStartSignal>(mayBeUnheard: true);
        signalBus.Declare<OnActionStartSignal>(mayBeUnheard: true);
        signalBus.Declare<OnTechActionFinishSignal>(mayBeUnheard: true);
        signalBus.Declare<OnActionFinishSignal>(mayBeUnheard: true);
        signalBus.Declare<OnTechActionSchedulerErrorSignal>(mayBeUnheard: true);
        var lives = Substitute.For<IToken>();
        lives.Amount.Returns(new ReactiveProperty<int>(5));
        var tokens = Substitute.For<ITokens>();
        tokens.GetTokenById(Arg.Any<int>()).Returns(lives);
        var levels = Substitute.For<ILevelsChart>();
        levels.MainGameStage.Returns(Stage);
        Device.Clock = Clock;
        var resources = new LiveOpsResourcesProvider(resourcesData, null!, Substitute.For<IFeatureToggle>());
        var services = new LiveOpsActionServices(Substitute.For<IViewStack>(), resources, signalBus, Purchases, Shops);
        var launcher = new LiveOpsActionsLauncher(
            new LiveOpsConfig { LiveOpsActionsData = calendar }, resources, new LiveOpsActionsFactory([.. kinds.Select(kind => new LiveOpsActionKind(kind, data => create(data, services)))]), Saves(), levels, tokens,
            signalBus, Quests, Substitute.For<IFeatureToggle>(), Onboarding);
        signalBus.Subscribe<SaveSignal>(_ =>
        {
            Keep(launcher);
            Written = Save.Clone();
        });
        var isInitialized = false;
        launcher.OnInitialized += () => isInitialized = true;
        launcher.Initialize();
        Assert.True(isInitialized);
        return launcher;
    }

    public LiveOpsActionsLauncher Restart(LiveOpsActionsLauncher launcher, params LiveOpsActionData[] calendar)
    {
        Keep(launcher);
        launcher.Dispose();
        Save = SaveState.Parser.ParseFrom(Google.Protobuf.MessageExtensions.ToByteArray(Save));
        return Start(calendar);
    }

    /// <summary>Puts what the running actions remember into the save.</summary>
    public void Keep(LiveOpsActionsLauncher launcher) => new LiveOpsActionsSaver(Saves(), launcher).SyncLiveOpsActionsSave(Save);

    private ISaveStateProvider Saves()
    {
        var saves = Substitute.For<ISaveStateProvider>();
        saves.GetSave().Returns(_ => Save);
        saves.LiveOpsActionsSave.Returns(_ => Save.LiveOpsActionsSave);
        saves.InAppSave.Returns(_ => Save.InApp);
        saves.GameProgressSave.Returns(_ => Save.GameProgress ?? new GameProgressSave());
        return saves;
    }
}
