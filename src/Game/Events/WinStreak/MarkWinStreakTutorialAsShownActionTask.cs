using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>From here on the player knows, whatever becomes of the rest of the lesson.</summary>
public sealed class MarkWinStreakTutorialAsShownActionTask : FrameworkActionTask<WinStreakModule>
{
    [Inject] private WinStreakModule _winStreak = null!;

    protected override void OnExecute()
    {
        _winStreak.WasTutorialShown = true;
        EndAction();
    }
}
