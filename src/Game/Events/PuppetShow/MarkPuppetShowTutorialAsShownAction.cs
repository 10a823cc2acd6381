using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.PuppetShow;

/// <summary>From here on the player knows, whatever becomes of the rest of the lesson.</summary>
public sealed class MarkPuppetShowTutorialAsShownAction : FrameworkActionTask<ISaveStateProvider>
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    protected override void OnExecute()
    {
        _saveStateProvider.LiveOpsActionsSave.WasPuppetShowTutorialShown = true;
        EndAction();
    }
}
