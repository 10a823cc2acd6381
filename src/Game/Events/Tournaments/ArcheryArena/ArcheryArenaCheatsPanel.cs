/*
 * Lets a tester raise or lower the win streak of the launched arena by one and see the ladder
 * follow. The arena is looked up once on waking; without one, the label stays empty and the
 * buttons do nothing.
 */
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Testers' buttons beside the ladder.</summary>
public sealed class ArcheryArenaCheatsPanel : CheatComponent<ILiveOpsActionLauncher>
{
    [Inject] private ILiveOpsActionLauncher _launcher = null!;

    [Authored] private ArcheryArenaMultipliersPanel _multipliersPanel = null!;
    [Authored] private Button _buttonIncrement = null!;
    [Authored] private Button _buttonDecrement = null!;
    [Authored] private Text _current = null!;

    private ArcheryArenaAction? _arena;

    protected override void OnWake()
    {
        base.OnWake();
        _arena = _launcher.GetLaunchedLiveOpsAction<ArcheryArenaAction>();
        _current.Value = $"{_arena?.CurrentWinStreak}";
        _buttonIncrement.Clicked += () => Change(1);
        _buttonDecrement.Clicked += () => Change(-1);
    }

    private void Change(int wins)
    {
        if (_arena is null)
            return;
        // Never below zero: a decrement at 0 stays 0. LastShownMultiplier isn't touched, so the
        // HUD icon can still animate the difference.
        _arena.CurrentWinStreak = Math.Max(_arena.CurrentWinStreak + wins, 0);
        _current.Value = $"{_arena.CurrentWinStreak}";
        _multipliersPanel.SetState(_arena.CurrentWinStreak);
    }
}
