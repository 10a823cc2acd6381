using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Perks.Data;
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Perks.Impl;

public sealed class BalancePerkTokenRewardData : IPerkRewardData
{
    [Authored] private PerkId _perkId = default;

    public RewardEffectType RewardEffectType => RewardEffectType.Once;

    /// <summary>Whose entry in the balance is paid.</summary>
    public int PerkId => (int)_perkId;

    [Authored]
    public bool UseCustomViewTemplate { get; private set; }

    [Authored]
    public SceneObject? CustomRewardViewTemplate { get; private set; }
}

/// <summary>What the balance has for a perk.</summary>
public sealed class BalanceSettlementTokenReward(ISettlementRewardBalancePart balance, ITokens tokens, ILocalization localization, BalancePerkTokenRewardData data)
    : IPerkReward
{
    private readonly IReadOnlyList<ISettlementTokenReward> _rewards = [.. balance.GetPerkBalanceData(data.PerkId).TokenRewards];

    public void Activate(IDataProvider effectData)
    {
        foreach (var reward in _rewards)
            tokens.PayPerk(data.PerkId, reward.TokenId, reward.Amount, effectData);
    }

    public RewardViewData[] GetRewardViewsData() => data.UseCustomViewTemplate
        ? [new RewardViewData(template: data.CustomRewardViewTemplate, isMainView: true)]
        : [.. from reward in _rewards
              let token = tokens.GetTokenById(reward.TokenId)
              where token is not null
              select new RewardViewData(reward.Amount, token.Icon, token.ViewTemplate, format: amount => localization.FormatAmount(token, amount))];

    public void Dispose()
    {
    }
}
