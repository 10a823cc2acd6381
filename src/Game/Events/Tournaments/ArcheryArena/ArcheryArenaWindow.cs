namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>What the window of the arena has beside those of other races: its lessons, and the ladder of multipliers on the board.</summary>
public sealed class ArcheryArenaWindow : Component
{
    /// <summary>Only beside the board.</summary>
    [Authored] private ArcheryArenaMultipliersPanel? _multipliersPanel = null;

    protected override void OnStart()
    {
        if (GetComponent<TournamentActionWindow>()?.Action is not ArcheryArenaAction arena)
            return;
        if (_multipliersPanel is null)
        {
            arena.StartFirstTutorial();
            return;
        }
        if (!arena.IsTimerFinished)
            arena.StartSecondTutorial();
        _multipliersPanel.SetStateAsync(arena.CurrentWinStreak, arena.LastShownWinStreak, DestroyToken).Forget();
        arena.LastShownWinStreak = arena.CurrentWinStreak;
    }
}
