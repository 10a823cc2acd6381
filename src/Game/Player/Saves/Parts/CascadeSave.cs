using Orvat.DeveVudodad.Cascades;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CascadeSave : ICascadeSave, ISavesPartWithBeginning
{
    private const int NoReward = -1;

    public IEnumerable<int> GivenRewards => GivenRewardsRepeated;

    public bool IsRewardGiven(int rewardId) => GivenRewardsRepeated.Contains(rewardId);

    public void SetRewardGiven(int rewardId) => GivenRewardsRepeated.AddOnce(rewardId);

    public void Begin() => LastViewedRewardIndex = NoReward;

    public void Clear()
    {
        Collected = 0;
        AddToCollectedInWindow = 0;
        GivenRewardsRepeated.Clear();
        LastViewedRewardIndex = NoReward;
    }
}
