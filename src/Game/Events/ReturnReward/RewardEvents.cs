using Orvat.DeveVudodad.ReturnReward.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

public static class RewardEvents
{
    public static void BindRewardEvents(this Container container) =>
        container.BindEvent<DlgRewardSignal>(signal => new DlgReward(signal.StepTime, signal.DlgType, signal.From));
}
