using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows, one after the other, the events that have something to say after a level.</summary>
public sealed class ExtraShowActionsAfterM3ActionTask : FrameworkActionTask<ILiveOpsActionLauncher>
{
    private const string From = "m3";

    [Inject] private ILiveOpsActionLauncher _launcher = null!;

    protected override void OnExecute() => ShowAll().Forget();

    private async ValueTask ShowAll()
    {
        foreach (var action in _launcher.GetSortedByShowPriorityActions().ToList())
        {
            try
            {
                if (!action.NeedExtraShowWindow || !action.IsExtraShowAfterM3Possible)
                    continue;
                await action.ShowWindowAsync(
                    new OfferWindowAnalyticsData(From, action.ExtraShowTargetType, ""), needWaitForViewStackRelease: false, hidePreviousView: true,
                    LayersId.Main);
                action.TryCompletePendingFinishAfterExtraShow();
            }
            catch (Exception exception)
            {
                // The player has to get on whatever becomes of one event.
                Log.Exception(exception);
            }
        }
        EndAction();
    }
}
