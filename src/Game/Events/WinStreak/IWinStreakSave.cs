namespace Orvat.HollinOfUsko.WinStreak;

public interface IWinStreakSave
{
    int WinStreakStage { get; set; }

    bool WasTutorialShown { get; set; }

    int WinsInCurrentStage { get; set; }

    /// <summary>Set while the save still has the mega pinwheel as a part of the streak.</summary>
    bool WasMegaPinwheelTutorialShown { get; set; }

    /// <summary>From the same time.</summary>
    bool IsMegaPinwheelActive { get; set; }
}
