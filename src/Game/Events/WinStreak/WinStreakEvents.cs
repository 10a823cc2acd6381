using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.WinStreak;

/// <summary>The window that explains the streak was left.</summary>
/// <param name="From">Where it was opened.</param>
/// <param name="StepTime">Whole seconds that it was open.</param>
/// <param name="Exit">"close", "outside", "complete" or "unknown".</param>
public sealed record DlgWinStreakSignal(string From, int StepTime, string Exit);

[Event("dlg_win_streak", Firebase = "from step_time exit")]
public sealed record DlgWinStreak(int StepTime, string From, [OneOf("complete", "close", "outside", "unknown")] string Exit) : EventData;
