using Orvat.DeveVudodad.DailyReward.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>A window that gives something was left.</summary>
[Event("dlg_reward", Firebase = "dlg_type from step_time")]
public sealed record DlgReward(int StepTime, string DlgType, string From) : EventData;

public static class DailyRewardEvents
{
    public static void BindDailyRewardEvents(this Container container) =>
        container.BindEvent<DlgRewardSignal>(signal => new DlgReward(signal.StepTime, signal.DlgType, signal.From));
}
