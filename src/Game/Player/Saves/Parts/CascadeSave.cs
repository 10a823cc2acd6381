using Orvat.DeveVudodad.Cascades;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CascadeSave : ICascadeSave
{
    private const int NoReward = -1;

    public IEnumerable<int> GivenRewards => GivenRewardsRepeated;

    public bool IsRewardGiven(int rewardId) => GivenRewardsRepeated.Contains(rewardId);

    public void SetRewardGiven(int rewardId) => GivenRewardsRepeated.AddOnce(rewardId);

    public void Clear()
    {
        Collected = 0;
        AddToCollectedInWindow = 0;
        GivenRewardsRepeated.Clear();
        LastViewedRewardIndex = NoReward;
    }
}
