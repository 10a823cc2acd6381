using Orvat.DeveVudodad.ReturnReward.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <inheritdoc cref="DlgRewardSignal"/>
[Event("dlg_reward", Firebase = "dlg_type from step_time")]
public sealed record DlgReward(int StepTime, string DlgType, string From) : EventData;

public static class RewardEvents
{
    public static void BindRewardEvents(this Container container) =>
        container.BindEvent<DlgRewardSignal>(signal => new DlgReward(signal.StepTime, signal.DlgType, signal.From));
}
