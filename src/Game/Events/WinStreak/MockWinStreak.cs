using R3;

namespace Orvat.HollinOfUsko.WinStreak;

/// <summary>Stands in while nobody counts.</summary>
/// <param name="stage">Where the row of wins stays; 0 for none.</param>
public sealed class MockWinStreak(int stage) : IWinStreak
{
    public ReadOnlyReactiveProperty<int> CurrentWinStreakStage { get; } = new ReactiveProperty<int>(stage);

    public bool WasTutorialShown => false;

    public bool IsActive => stage > 0;

    public bool IsTriggerLevelCompleted => false;

    public (string Stage, string IsActive) GetWinStreakAnalyticsData() => ("", "");

    public bool TryShowTutorial(Action? onComplete = null) => false;
}
