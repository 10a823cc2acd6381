/*
 * Registers what the live events share: their signals, settings, launcher and saver.
 * LiveOpsInstaller calls BindLiveOps with the authored data, and each kind of action is added
 * through BindLiveOpsAction as a type name with a function that builds it from launch data. The
 * order of the bindings is also the order in which the services begin, so it must be kept.
 */
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.LineEvents;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.LiveOps;

public static class LiveOpsDiContainerExtensions
{
    public static Container BindLiveOps(this Container container, LiveOpsResourcesData resources, OnboardingCalendarConfig onboardingCalendar)
    {
        container.DeclareSignal<OnTechActionStartSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnActionStartSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnTechActionFinishSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnActionFinishSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnTechActionSchedulerErrorSignal>(mayBeUnheard: true);
        container.DeclareSignal<LaunchedActionsChangeSignal>(mayBeUnheard: true);
        container.DeclareSignal<DlgLineEventSignal>(mayBeUnheard: true);
        container.BindAll<LiveOpsResourcesData>().ToInstance(resources);
        container.BindAll<LiveOpsResourcesProvider>();
        // Taken from the provider when the config is resolved, not while the bindings are made.
        container.BindAll<LiveOpsConfig>().ToMethod(services => services.Resolve<LiveOpsResourcesProvider>().LiveOpsConfig);
        container.BindAll<LiveOpsActionServices>();
        container.BindAll<LiveOpsActionsFactory>();
        // In this order they begin.
        container.BindAll<OnboardingCalendarConfig>().ToInstance(onboardingCalendar);
        // Stands before the launcher, whose first pass already asks whether this calendar is
        // active.
        container.BindAll<OnboardingCalendar>().Later();
        // It puts into the very first save what the launcher's start has changed.
        container.BindAll<LiveOpsActionsSaver>();
        container.BindAll<LiveOpsActionsLauncher>().Later();
        container.BindAll<LaunchedActionsChangeLogger>();
        container.BindAll<HudAnimationEventsProvider>();
        container.BindAll<ActionsPanels>();
        container.BindAll<LiveOpsEventsActivator>();
        container.BindAll<LevelRewardDoublingService>();
        container.BindAll<LeftRewards>();
        // The saver also hears OnStartSave by itself. Both ways end in the same sync, which
        // rebuilds the list of launched actions, so running it twice adds no duplicates.
        container.BindSignal<BeforeSaveStateSignal, LiveOpsActionsSaver>((saver, _) => saver.OnBeforeSave());
        container.BindLiveOpsEvents();
        return container;
    }

    /// <summary>Makes a kind of event or offer known to the calendar.</summary>
    public static void BindLiveOpsAction<TAction>(this Container container, string actionType) where TAction : BaseLiveOpsAction =>
        container.Bind<LiveOpsActionKind>().ToMethod(services => new LiveOpsActionKind(actionType, launchData => services.Instantiate<TAction>(launchData)));
}
