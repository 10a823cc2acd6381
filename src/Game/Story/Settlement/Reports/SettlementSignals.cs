using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Settlement;

/// <summary>The player has left the window before an upgrade.</summary>
/// <param name="Build">What it offered.</param>
/// <param name="Exit">How it was left.</param>
/// <param name="Visit">How long it was open, and its touches.</param>
public sealed record OnBuildSettlementSignal(string Build, string Exit, WindowVisit Visit);

/// <summary>The player has heard what somebody says about a new building.</summary>
public sealed record OnBuildCompleteSettlementSignal(string Build, WindowVisit Visit);

/// <summary>The player has left the settlement.</summary>
/// <param name="From">Where the visit began: "btn" or "map".</param>
/// <param name="SettlementLevel">As it is now.</param>
/// <param name="BuildingsClicksData">How often each building was touched, in the state that it had.</param>
/// <param name="Build">The upgrades, in their order.</param>
/// <param name="StepTime">Whole seconds.</param>
/// <param name="Info">How often the player looked into the next package.</param>
/// <param name="Help">How often they asked how all this works.</param>
public sealed record OnCloseSettlementSignal(
    string From, int SettlementLevel, IReadOnlyDictionary<string, int> BuildingsClicksData, IReadOnlyList<string> Build, int StepTime, int Info, int Help);

/// <summary>The player was told that they get coins back.</summary>
public sealed record OnSettlementUpdSignal(int SettlementLevel, int Count, WindowVisit Visit);

/// <summary>The settlement has a new level.</summary>
public readonly record struct OnSettlementUpdateSignal(int SettlementLevel);
