using Orvat.HollinOfUsko.WinStreak;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class WinStreakSave : IWinStreakSave;
