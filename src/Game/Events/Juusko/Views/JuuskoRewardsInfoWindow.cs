using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The list of what the whole tour pays.</summary>
public sealed class JuuskoRewardsInfoWindow : StepRewardsView
{
    [Inject] private IJuuskoModel _juuskoModel = null!;

    protected override IEnumerable<StepRewardsInfo> GetRewardsInfos() => _juuskoModel.GetRewardsInfos();
}
