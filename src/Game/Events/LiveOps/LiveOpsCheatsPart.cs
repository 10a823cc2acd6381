/*
 * Gives testers buttons and toggles that act on the launcher through Module. The start buttons and
 * ignore toggles come from the calendar, the timer buttons from the actions that run when the
 * group is requested. A forced start calls LaunchAction directly, past launch rules, place limits
 * and the switches that stop passes.
 */
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Saves testers from waiting for the day of an event, and for its end.</summary>
public sealed class LiveOpsCheatsPart(LiveOpsConfig calendar, OnboardingCalendar onboardingCalendar) : BaseCheatsPartGeneric<LiveOpsActionsLauncher>
{
    private const string Category = "Live Ops";
    private const string ForceStart = $"{Category}/Force start action";

    /// <summary>
    /// Finishing removes actions from the launcher's list, hence the copy. An id typed in that the
    /// calendar doesn't have starts nothing, and of duplicates only the first starts.
    /// </summary>
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle(Category, "Disable Actions Launch", () => Module.IsLaunchDisabledByCheatButton, isDisabled => Module.IsLaunchDisabledByCheatButton = isDisabled),
        Toggle(Category, "Block Force Show", () => Module.IsActionsForceShowBlocked, isBlocked => Module.IsActionsForceShowBlocked = isBlocked),
        Button(Category, "Finish All Actions", () => Module.LaunchedActions.ToList().ForEach(action => action.Finish())),
        Field<string>(ForceStart, "Start Introduced Action", id => calendar.LiveOpsActionsData.Where(action => action.ActionId == id).Take(1).ToList().ForEach(Launch)),
        .. calendar.LiveOpsActionsData.Select(action => Button(ForceStart, action.ActionId, () => Launch(action))),
        .. calendar.LiveOpsActionsData.Select(action => Toggle(
            $"{Category}/IgnoreLastFinishedAction", action.ActionId, () => Module.IsActionIgnoreLastFinishedActionFinishDate(action.ActionId),
            isIgnored => Ignore(action.ActionId, isIgnored))),
        Toggle("Onboarding Calendar", "Enable Onboarding Calendar", () => onboardingCalendar.IsActive, _ => SwitchOnboarding()),
        Button("Onboarding Calendar", "Log status", onboardingCalendar.LogStatus),
    ];

    [CheatsGroup($"{Category}/Reset Timer", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetTimers() => GetTimers(secondsLeft: 20);

    [CheatsGroup($"{Category}/Reset Timer FAST", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetFastTimers() => GetTimers(secondsLeft: 1);

    /// <summary>
    /// Shortens the timer instead of calling Finish, so the action goes through its timed end.
    /// </summary>
    private IEnumerable<CheatItem> GetTimers(int secondsLeft) =>
        Module.LaunchedActions.Select(action => Button("", action.ActionId, () => action.Timer.Set(secondsLeft)));

    /// <summary>
    /// The launcher notes the id as launched once, so a one-time action started here no longer
    /// waits after the next game start.
    /// </summary>
    private void Launch(LiveOpsActionData action) =>
        Module.LaunchAction(new LiveOpsActionLaunchData { ActionData = action, WasStartedInPast = true, StartDateTicks = Device.UtcNow.Ticks });

    private void Ignore(string actionId, bool isIgnored)
    {
        if (isIgnored)
            Module.AddLastFinishedActionFinishDateAction(actionId);
        else
            Module.RemoveLastFinishedActionFinishDateAction(actionId);
    }

    /// <summary>
    /// The toggle's new value is ignored. The direction follows from IsActive at the moment of the
    /// click.
    /// </summary>
    private void SwitchOnboarding()
    {
        if (onboardingCalendar.IsActive)
            onboardingCalendar.DeactivateImmediate();
        else
            onboardingCalendar.ActivateImmediate();
    }
}
