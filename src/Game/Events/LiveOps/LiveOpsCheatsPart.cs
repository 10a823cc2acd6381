using Orvat.DeveVudodad.Cascades;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Saves testers from waiting for the day of an event, and for its end.</summary>
public sealed class LiveOpsCheatsPart(LiveOpsConfig calendar, ICascade cascade, OnboardingCalendar onboardingCalendar, ISaveStateProvider saveStateProvider)
    : BaseCheatsPartGeneric<LiveOpsActionsLauncher>
{
    private const int ShortTimeInSeconds = 10;

    private static readonly int[] Points = [10, 100, 1000, -10, -100, -1000];

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle("LiveOps", "Disable Actions Launch", () => Module.IsLaunchDisabledByCheatButton, isDisabled => Module.IsLaunchDisabledByCheatButton = isDisabled),
        Toggle("LiveOps", "Block Force Show", () => Module.IsActionsForceShowBlocked, isBlocked => Module.IsActionsForceShowBlocked = isBlocked),
        Button("LiveOps", "Finish All Actions", () => Module.LaunchedActions.ToList().ForEach(action => action.Finish())),
        Button("LiveOps", "Finish All Actions Soon", () => Module.LaunchedActions.ToList().ForEach(action => action.Timer.Set(ShortTimeInSeconds))),
        .. calendar.LiveOpsActionsData.Select(action => Button("LiveOps/Force start action", action.ActionId, () => Launch(action))),
        .. calendar.LiveOpsActionsData.Select(action => Toggle(
            "LiveOps/IgnoreLastFinishedAction", action.ActionId, () => Module.IsActionIgnoreLastFinishedActionFinishDate(action.ActionId),
            isIgnored => Ignore(action.ActionId, isIgnored))),
        Toggle("Onboarding Calendar", "Enable Onboarding Calendar", () => onboardingCalendar.IsActive, _ => SwitchOnboarding()),
        Button("Onboarding Calendar", "Log status", onboardingCalendar.LogStatus),
        .. Points.Select(points => Button("Events/Cascade", $"{points}", () => AddPoints(points))),
        Button("Events/Cascade", "=0", () => AddPoints(-cascade.Collected)),
        Button("Events/Cascade", "Log Collected", () => Log.Info($"#CascadeCheats# Collected: {cascade.Collected}")),
    ];

    /// <summary>The event's window shows them when it opens.</summary>
    private void AddPoints(int points)
    {
        var before = cascade.Collected;
        cascade.AddCollected(Math.Max(points, -before));
        saveStateProvider.CascadeSave.AddToCollectedInWindow += cascade.Collected - before;
        cascade.ResetReplenishData();
    }

    private void Launch(LiveOpsActionData action) =>
        Module.LaunchAction(new LiveOpsActionLaunchData { ActionData = action, WasStartedInPast = true, StartDateTicks = Device.UtcNow.Ticks });

    private void Ignore(string actionId, bool isIgnored)
    {
        if (isIgnored)
            Module.AddLastFinishedActionFinishDateAction(actionId);
        else
            Module.RemoveLastFinishedActionFinishDateAction(actionId);
    }

    private void SwitchOnboarding()
    {
        if (onboardingCalendar.IsActive)
            onboardingCalendar.DeactivateImmediate();
        else
            onboardingCalendar.ActivateImmediate();
    }
}
