using Orvat.Framework.Assets;
using Orvat.Framework.ContainerExtension;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Impl;
using Orvat.HollinOfUsko.Settlement.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Settlement;

public static class SettlementBindings
{
    /// <summary>Needs the city, the levels and what the player owns.</summary>
    public static Container BindSettlement(this Container container, IAssetReference<SettlementResourcesProvider> resources, IAssetReference<PerksResourcesProvider> perks)
    {
        container.BindAsset(resources);
        container.BindAll<SettlementModule>().Later();
        container.BindAll<SettlementOpenSceneTutorial>();
        container.BindAll<SettlementRewardsPart>();
        container.BindAsset(perks);
        container.BindAll<PerksModule>().Later();
        container.BindSettlementEvents();
        var requirements = container.BindAbstractFactory<IPerkRequirementData, IPerkRequirement>();
        requirements.To<SettlementLevelRequirementData, SettlementLevelRequirement>();
        var rewards = container.BindAbstractFactory<IPerkRewardData, IPerkReward>();
        rewards.To<TokenRewardData, TokenReward>();
        rewards.To<LimitModifiableTokenRewardData, LimitModifiableTokenReward>();
        rewards.To<ExtraStepRewardData, ExtraStepReward>();
        rewards.To<BalancePerkTokenRewardData, BalanceSettlementTokenReward>();
        return container;
    }
}
