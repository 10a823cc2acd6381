using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.Cascade;

public sealed class CascadeLineEventAnalyticsComponent : LineEventAnalyticsComponent, IDataConsumer
{
    [Inject] private ICascade _cascade = null!;

    private LineEventVisit _visit = null!;

    protected override LineEventVisit Visit => _visit;

    /// <summary>Before the window marks everything as seen.</summary>
    public void SetData(IDataProvider? dataProvider)
    {
        Action = dataProvider?.GetData<BaseLiveOpsAction>();
        Origin = dataProvider?.GetData<OfferWindowAnalyticsData>();
        var state = _cascade.GetState();
        var (seen, reached) = (state.LastViewedRewardIndex + 1, _cascade.GetCompletedStagesCountByCollectedPoints(state.Collected));
        _visit = new LineEventVisit(
            _cascade.IsTutorialInProcess, seen < reached, $"{state.Line.GetPointsInStage(state.Collected - state.AddToCollectedInWindow)}_{state.Line.GetPointsInStage(state.Collected)}",
            $"{seen}_{reached}");
        _cascade.OnRewardCollected += CountReward;
    }

    protected override void OnDestroy()
    {
        _cascade.OnRewardCollected -= CountReward;
        base.OnDestroy();
    }

    private void CountReward() => CollectedRewardsCount++;
}
