using System.Globalization;
using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;
using Orvat.Framework.Balance;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Settlement.Impl;

namespace Orvat.HollinOfUsko.Settlement;

/// <summary>What completed settlement levels pay.</summary>
public interface ISettlementRewardBalancePart : IBalancePart
{
    ISettlementRewardBalanceItem GetPerkBalanceData(int perkId);
}

public interface ISettlementRewardBalanceItem
{
    IReadOnlyList<ISettlementTokenReward> TokenRewards { get; }
}

public interface ISettlementTokenReward
{
    int TokenId { get; }

    int Amount { get; }
}

public sealed record SettlementTokenReward(int TokenId, int Amount) : ISettlementTokenReward;

public sealed record SettlementRewardBalanceItem(IReadOnlyList<ISettlementTokenReward> TokenRewards) : ISettlementRewardBalanceItem;

/// <summary>Variants of the rewards, by name.</summary>
public sealed class SettlementRewardsConfigProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<SettlementRewardsConfig>> _configs = [];

    public IReadOnlyDictionary<string, DocumentReference<SettlementRewardsConfig>> Configs => _configs;
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class SettlementRewardsConfig
{
    [JsonProperty] private Dictionary<int, SettlementLevelRewards?> _settlementRewards = [];

    public IEnumerable<(int PerkId, IReadOnlyList<TokenAmountById> Rewards)> GetAllRewards() =>
        _settlementRewards.Where(entry => entry.Value?.Rewards is not null).Select(entry => (entry.Key, entry.Value!.Rewards!));
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class SettlementLevelRewards
{
    [JsonProperty] private List<TokenAmountById>? _rewards = null;

    public IReadOnlyList<TokenAmountById>? Rewards => _rewards;
}

/// <inheritdoc/>
/// <remarks>Reads its document when it is first asked. Without a usable one nothing is paid, and the log says why.</remarks>
public sealed class SettlementRewardsPart(IAssets assets, IFeatureToggle featureToggle, SettlementResourcesProvider resources) : ISettlementRewardBalancePart
{
    private Dictionary<int, SettlementRewardBalanceItem>? _rewardsByPerkId;

    public ISettlementRewardBalanceItem GetPerkBalanceData(int perkId)
    {
        _rewardsByPerkId ??= Load();
        if (_rewardsByPerkId.TryGetValue(perkId, out var found))
            return found;
        Complain(string.Create(CultureInfo.InvariantCulture, $"Settlement reward for perk id \"{perkId}\" not found!"));
        return new SettlementRewardBalanceItem([]);
    }

    private static void Complain(string message) => Log.Exception(new InvalidOperationException("#SettlementRewardsPart# " + message));

    private Dictionary<int, SettlementRewardBalanceItem> Load()
    {
        if (assets.GetAsset(resources.SettlementRewardsConfigProvider) is not { } provider)
        {
            Complain("Unable to load SettlementRewardsConfigProvider asset");
            return [];
        }
        if (provider.Configs.ReadVariant(featureToggle.GetSettlementRewardsBalance(), nameof(SettlementRewardsPart)) is not { } config)
            return [];
        var rewards = config.GetAllRewards().ToDictionary(
            level => level.PerkId, level => new SettlementRewardBalanceItem([.. level.Rewards.Select(token => new SettlementTokenReward(token.TokenId, token.Amount))]));
        if (rewards.Count == 0)
            Complain("SettlementRewardsConfig does not contain any rewards");
        return rewards;
    }
}
