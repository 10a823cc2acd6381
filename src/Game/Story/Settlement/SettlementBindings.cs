using Orvat.Framework.ContainerExtension;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Impl;
using Orvat.HollinOfUsko.Settlement.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Settlement;

public static class SettlementBindings
{
    /// <summary>Needs the city, the levels and what the player owns.</summary>
    public static Container BindSettlement(this Container container, SettlementResourcesProvider resources, PerksResourcesProvider perks)
    {
        container.Bind<SettlementResourcesProvider>().ToInstance(resources);
        container.BindAll<SettlementModule>();
        container.BindAll<SettlementOpenSceneTutorial>();
        container.BindAll<SettlementRewardsPart>();
        container.Bind<PerksResourcesProvider>().ToInstance(perks);
        container.BindAll<PerksModule>();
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
