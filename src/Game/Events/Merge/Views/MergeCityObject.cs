using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Merge.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The stalls in the city. As long as the market is open, a tap leads there.</summary>
public sealed class MergeCityObject : FrameworkBehaviour<LiveOpsActionsLauncher>, IPointerClick
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private BoxCollider _areaCollider = null!;

    private MergeAction? Market => _liveOpsActionsLauncher.GetLaunchedLiveOpsAction<MergeAction>();

    public void OnPointerClick(PointerEvent what) =>
        Market?.ShowWindowAsync(new OfferWindowAnalyticsData(""), needWaitForViewStackRelease: false, hidePreviousView: true, LayersId.Main).Forget();

    protected override void OnWake()
    {
        base.OnWake();
        _liveOpsActionsLauncher.OnActionLaunched += Follow;
        _liveOpsActionsLauncher.OnActionFinished += Follow;
        _areaCollider.Enabled = Market is not null;
    }

    protected override void OnDestroy()
    {
        _liveOpsActionsLauncher.OnActionLaunched -= Follow;
        _liveOpsActionsLauncher.OnActionFinished -= Follow;
    }

    private void Follow(BaseLiveOpsAction changed)
    {
        if (changed is MergeAction)
            _areaCollider.Enabled = !changed.IsFinished;
    }
}
