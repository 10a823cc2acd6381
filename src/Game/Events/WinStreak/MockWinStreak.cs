using R3;

namespace Orvat.HollinOfUsko.WinStreak;

/// <summary>Stands in while nobody counts.</summary>
public sealed class MockWinStreak : IWinStreak
{
    public ReadOnlyReactiveProperty<int> CurrentWinStreakStage { get; } = new ReactiveProperty<int>();

    public bool WasTutorialShown => false;

    public bool IsActive => false;

    public bool IsTriggerLevelCompleted => false;

    public (string Stage, string IsActive) GetWinStreakAnalyticsData() => ("", "");

    public bool TryShowTutorial(Action? onComplete = null) => false;
}
