using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>The list of what all cards pay.</summary>
public sealed class UskanBingoRewardInfoWindow : StepRewardsView
{
    [Inject] private IUskanBingo _uskanBingo = null!;

    protected override IEnumerable<StepRewardsInfo> GetRewardsInfos() => _uskanBingo.GetRewardsInfos();
}
