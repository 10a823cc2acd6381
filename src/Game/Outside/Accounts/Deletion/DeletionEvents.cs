using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.DeleteAccount;

/// <summary>What the deletion of an account means was left.</summary>
public sealed record OnDlgDeleteAccountInformationExit(string Exit, WindowVisit Visit);

/// <param name="KeyboardInfo">What the player had typed.</param>
public sealed record OnDlgDeleteAccountExit(string Exit, WindowVisit Visit, string KeyboardInfo);

/// <summary>The word that deletes an account was typed for the first time.</summary>
public sealed record OnDlgDeleteAccountConfirmUnlocked(int StepTime);

/// <summary>The window at the start of a game whose account was given up.</summary>
/// <param name="Type">Whether the deletion could still be stopped.</param>
public sealed record OnDlgAccountDeletedCompleted(string Exit, WindowVisit Visit, string Type);

/// <inheritdoc cref="OnDlgDeleteAccountInformationExit"/>
[Event("dlg_delete_account_information", Firebase = "exit step_time")]
public sealed record DlgDeleteAccountInformation(int StepTime, string TapInfo, [OneOf("close", "outside", "cancel", "continue", "unknown")] string Exit) : EventData;

/// <inheritdoc cref="OnDlgDeleteAccountExit"/>
[Event("dlg_delete_account", Firebase = "exit step_time keyboard_info")]
public sealed record DlgDeleteAccount(
    int StepTime, string TapInfo, [OneOf("close", "outside", "unknown", "cancel", "confirm")] string Exit, string KeyboardInfo) : EventData;

/// <inheritdoc cref="OnDlgDeleteAccountConfirmUnlocked"/>
[Event("dlg_delete_account_confirm_unlocked", Firebase = "step_time")]
public sealed record DlgDeleteAccountConfirmUnlocked(int StepTime) : EventData;

/// <inheritdoc cref="OnDlgAccountDeletedCompleted"/>
[Event("dlg_account_deleted_completed", Firebase = "exit step_time type")]
public sealed record DlgAccountDeletedCompleted(int StepTime, string TapInfo, [OneOf("outside", "unknown", "cancel_deletion")] string Exit, string Type) : EventData;

public static class DeletionEvents
{
    public static void BindDeletionEvents(this Container container)
    {
        container.BindEvent<OnDlgDeleteAccountInformationExit>(signal => new DlgDeleteAccountInformation(signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit));
        container.BindEvent<OnDlgDeleteAccountExit>(signal => new DlgDeleteAccount(signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit, signal.KeyboardInfo));
        container.BindEvent<OnDlgDeleteAccountConfirmUnlocked>(signal => new DlgDeleteAccountConfirmUnlocked(signal.StepTime));
        container.BindEvent<OnDlgAccountDeletedCompleted>(signal => new DlgAccountDeletedCompleted(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit, signal.Type));
    }
}
