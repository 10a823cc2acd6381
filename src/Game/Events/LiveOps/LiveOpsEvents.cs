/*
 * Defines the analytics events of live actions as records and ties game signals to them. The
 * attribute of a record names the event and the fields listed for Firebase. BindLiveOpsEvents
 * gives one conversion for each signal it handles, with the values taken from the signal and,
 * where needed, from the player's standing.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>An event or offer began, or goes on after a restart.</summary>
[Event("action_start", Firebase = "name type action_unique_id result auth_state")]
public sealed record ActionStart(string Name, string Type, string ActionUniqueId, [OneOf("success", "failed")] string Result, [AuthState] string AuthState) : EventData;

/// <summary>
/// Has the fields of ActionStart but other results. The conversion passes the signal's text on
/// unchanged, so whoever fires the signal must use one of the three words.
/// </summary>
[Event("action_finish", Firebase = "name type action_unique_id result auth_state")]
public sealed record ActionFinish(
    string Name, string Type, string ActionUniqueId, [OneOf("payment", "none", "activate")] string Result, [AuthState] string AuthState) : EventData;

/// <param name="Actions">The short names of all that run now.</param>
[Event("action_list_changed", Firebase = "actions")]
public sealed record ActionListChanged(string Actions) : EventData;

/// <summary>The window of an event with a line of steps was closed.</summary>
[Event("dlg_line_event", Firebase = "from from_details type tutorial step_time exit result action_unique_id tokens stages rewards action_name")]
public sealed record DlgLineEvent(
    int StepTime, string TapInfo, string From, string FromDetails, [OneOf("puppet_show", "starry_sky", "cascades")] string Type, bool Tutorial, string ActionName,
    string ActionUniqueId, [OneOf("close", "unknown", "complete", "play", "outside")] string Exit, bool Result, string Rewards, string Tokens, string Stages) : EventData;

/// <summary>The same for the puppets alone. Nobody tells it; collectors know its form.</summary>
[Event("dlg_puppet_show")]
public sealed record DlgPuppetShow(
    int StepTime, string TapInfo, string From, string FromDetails, string ActionName, bool Tutorial, Guid ActionUniqueId, [OneOf("close", "unknown")] string Exit,
    bool Result, string Rewards, string Tokens, string Stages) : EventData;

public static class LiveOpsEvents
{
    /// <summary>
    /// BindLiveOps calls this after it has declared the signals used here.
    /// </summary>
    public static void BindLiveOpsEvents(this Container container)
    {
        // The signal doesn't carry the auth state, so IPlayerStanding is taken as a second source.
        container.BindEvent<OnActionStartSignal, IPlayerStanding>((signal, player) => new ActionStart(
            signal.ActionName, signal.ActionType, signal.ActionUniqueId, signal.Result, player.AuthState));
        container.BindEvent<OnActionFinishSignal, IPlayerStanding>((signal, player) => new ActionFinish(
            signal.ActionName, signal.ActionType, signal.ActionUniqueId, signal.Result, player.AuthState));
        container.BindEvent<LaunchedActionsChangeSignal>(signal => new ActionListChanged(signal.Actions));
        // The arguments go by position and many are strings, so two swapped neighbours would still
        // compile and mix up the fields. Keep them in the order of the record when adding one. The
        // taps go into TapInfo, which is not among the fields listed for Firebase.
        container.BindEvent<DlgLineEventSignal>(signal => new DlgLineEvent(
            signal.Window.StepTime, signal.Window.GetTaps(), signal.From, signal.FromDetails, signal.Type, signal.Visit.Tutorial, signal.ActionName,
            signal.ActionUniqueId, signal.Exit, signal.Visit.Result, signal.Rewards, signal.Visit.Tokens, signal.Visit.Stages));
    }
}
