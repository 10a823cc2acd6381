using Orvat.DeveVudodad.LiveOps.Impl.Signals;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>Points came, or the gold track.</summary>
/// <param name="Day">Since the pass began.</param>
[Event("update_battle_pass", Firebase = "day golden_pass bp_points bp_progress bp_crystals")]
public sealed record UpdateBattlePass(string Day, bool GoldenPass, string BpPoints, string BpProgress, string BpCrystals) : EventData;

/// <summary>The window with the row of gifts was left.</summary>
/// <param name="Help">How often somebody asked for an explanation.</param>
/// <param name="Rewards">Free and gold ones that were taken.</param>
[Event("dlg_battle_pass", Firebase = "from from_details tutorial step_time exit result fps help golden_pass bp_progress rewards action_name", Attribution = true)]
public sealed record DlgBattlePass(
    int StepTime, string TapInfo, string Fps, string From, string FromDetails, bool Tutorial, [OneOf("complete", "close", "unknown")] string Exit, bool Result,
    string ActionName, int Help, bool GoldenPass, string BpProgress, string Rewards) : EventData;

public static class BattlePassEvents
{
    public static void BindBattlePassEvents(this Container container)
    {
        container.BindEvent<UpdateBattlePassSignal>(signal => new UpdateBattlePass(
            signal.Day, signal.GoldenPass, signal.BpPoints, signal.BpProgress, signal.BpCrystals));
        container.BindEvent<DlgBattlePassSignal>(signal => new DlgBattlePass(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.FpsData?.ToAnalyticsValue() ?? "", signal.From, signal.FromDetails, signal.Tutorial, signal.Exit, signal.Result,
            signal.ActionName, signal.Help, signal.GoldenPass, signal.BpProgress, signal.Rewards));
    }
}
