using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.WinStreak;

/// <summary>Counts levels won in a row. The longer the row, the more bonuses wait on the next board.</summary>
public interface IWinStreak : IModule
{
    /// <summary>0 after a lost level.</summary>
    ReadOnlyReactiveProperty<int> CurrentWinStreakStage { get; }

    bool WasTutorialShown { get; }

    /// <summary>It counts: the player is far enough and had the lesson.</summary>
    bool IsActive { get; }

    /// <summary>The player is far enough.</summary>
    bool IsTriggerLevelCompleted { get; }

    /// <summary>The stage, and "1" if it counts; both empty before the player is far enough.</summary>
    (string Stage, string IsActive) GetWinStreakAnalyticsData();

    /// <summary>False if there is no lesson to show.</summary>
    bool TryShowTutorial(Action? onComplete = null);
}
