using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The player has left the settlement.</summary>
/// <param name="BuildAttempt">How often each building was touched.</param>
/// <param name="Info">How often the player looked into the next package.</param>
/// <param name="Help">How often they asked how all this works.</param>
[Event("dlg_settlement", Firebase = "from settlement_level build_attempt build step_time info help")]
public sealed record DlgSettlement(
    int StepTime, string BuildAttempt, string Build, [OneOf("map", "btn")] string From, int SettlementLevel, int Info, int Help) : EventData;

/// <summary>The player has left the window before an upgrade.</summary>
[Event("dlg_build", Firebase = "build exit step_time")]
public sealed record DlgBuild(
    int StepTime, string TapInfo, string Build, [OneOf("complete", "close", "no_gold", "outside", "gold_bank", "unknown")] string Exit) : EventData;

/// <summary>The player has heard what somebody says about a new building.</summary>
[Event("dlg_build_complete", Firebase = "build step_time")]
public sealed record DlgBuildComplete(int StepTime, string TapInfo, string Build) : EventData;

/// <summary>The player was told that they get coins back.</summary>
[Event("dlg_settlement_upd", Firebase = "step_time settlement_level count")]
public sealed record DlgSettlementUpd(int StepTime, string TapInfo, int SettlementLevel, int Count) : EventData;

/// <summary>The settlement has a new level.</summary>
[Event("settlement_update", Firebase = "settlement_level total_gold:s")]
public sealed record SettlementUpdate(int SettlementLevel, int TotalGold) : EventData;

public static class SettlementEvents
{
    public static void BindSettlementEvents(this Container container)
    {
        container.BindEvent<OnCloseSettlementSignal>(signal => new DlgSettlement(
            signal.StepTime, signal.BuildingsClicksData.ToAnalyticsValue(), signal.Build.ToAnalyticsValue(), signal.From, signal.SettlementLevel, signal.Info, signal.Help));
        container.BindEvent<OnBuildSettlementSignal>(signal => new DlgBuild(signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Build, signal.Exit));
        container.BindEvent<OnBuildCompleteSettlementSignal>(signal => new DlgBuildComplete(signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Build));
        container.BindEvent<OnSettlementUpdSignal>(signal => new DlgSettlementUpd(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.SettlementLevel, signal.Count));
        container.BindEvent<OnSettlementUpdateSignal, ITokens>((signal, tokens) => new SettlementUpdate(
            signal.SettlementLevel, tokens.GetTokenById((int)TokenId.Coin)?.Amount.CurrentValue ?? -1));
    }
}
