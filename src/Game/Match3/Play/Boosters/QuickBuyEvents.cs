using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The window that sells boosters was left.</summary>
[Event("dlg_quick_buy", Firebase = "exit type step_time level_id info")]
public sealed record DlgQuickBuy(
    int StepTime, string TapInfo, [KindOfPlay] string Info, [OneOf("auto", "hard_bank", "close", "unknown", "outside")] string Exit,
    [OneOf("hammer", "squash", "horizontal_booster", "vertical_booster", "shuffler", "rocket", "rainbow", "bomb")] string Type, string LevelId) : EventData;

public static class QuickBuyEvents
{
    public static void BindQuickBuyEvents(this Container container) => container.BindEvent<OnDlgQuickBuyCloseSignal>(signal => new DlgQuickBuy(
        signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Info, signal.Exit, signal.Type, signal.LevelId));
}
