using Orvat.Framework;

namespace Orvat.HollinOfUsko.Perks.Impl;

public sealed class ExtraStepRewardData : IPerkRewardData
{
    public RewardEffectType RewardEffectType => RewardEffectType.Once;

    [Authored]
    public int AdditionalStepsAmount { get; private set; }

    [Authored]
    public Sprite? RewardIcon { get; private set; }

    [Authored]
    public SceneObject? CustomRewardViewTemplate { get; private set; }
}

/// <summary>Is only shown: whoever counts moves asks <see cref="IPerks.AdditionalSteps"/>.</summary>
public sealed class ExtraStepReward(ExtraStepRewardData data) : IPerkReward
{
    public void Activate(IDataProvider effectData)
    {
    }

    public RewardViewData[] GetRewardViewsData() => [new RewardViewData(data.AdditionalStepsAmount, data.RewardIcon, data.CustomRewardViewTemplate, isMainView: true, amount => $"+{amount}")];

    public void Dispose()
    {
    }
}
