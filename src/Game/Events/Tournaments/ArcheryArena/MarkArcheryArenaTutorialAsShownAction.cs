using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>From here on the player knows, whatever becomes of the rest of the lesson.</summary>
public sealed class MarkArcheryArenaTutorialAsShownAction : FrameworkActionTask<ISaveStateProvider>
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    protected override void OnExecute()
    {
        _saveStateProvider.LiveOpsActionsSave.WasArcheryArenaTutorialShown = true;
        EndAction();
    }
}
