using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.LiveOps.Impl.Signals;

/// <summary>Points came, or the gold track.</summary>
public sealed record UpdateBattlePassSignal(string Day, bool GoldenPass, string BpPoints, string BpProgress, string BpCrystals);

/// <summary>The window with the row of gifts was left.</summary>
public sealed record DlgBattlePassSignal(
    string From, string FromDetails, bool Tutorial, WindowVisit Visit, string Exit, bool Result, FpsData? FpsData, int Help, bool GoldenPass, string BpProgress,
    string Rewards, string ActionName);
