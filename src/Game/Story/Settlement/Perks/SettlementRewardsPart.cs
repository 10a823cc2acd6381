using System.Diagnostics.CodeAnalysis;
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
    [Authored] private Dictionary<string, TextAssetReference> _configs = [];

    public bool TryGetConfig(string key, [NotNullWhen(true)] out TextAssetReference? reference) => _configs.TryGetValue(key, out reference);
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

    private static SettlementRewardsConfig? Parse(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<SettlementRewardsConfig>(text);
        }
        catch (JsonException exception)
        {
            Complain("Unable to parse config: " + exception.Message);
            return null;
        }
    }

    private Dictionary<int, SettlementRewardBalanceItem> Load()
    {
        var key = featureToggle.GetSettlementRewardsBalance();
        return TryLoad(key) ?? (key == IFeatureToggleExtensions.DEFAULT ? null : TryLoad(IFeatureToggleExtensions.DEFAULT)) ?? [];
    }

    private Dictionary<int, SettlementRewardBalanceItem>? TryLoad(string key)
    {
        if (assets.GetAsset(resources.SettlementRewardsConfigProvider) is not { } provider)
        {
            Complain("Unable to load SettlementRewardsConfigProvider asset");
            return null;
        }
        if (!provider.TryGetConfig(key, out var reference) || assets.GetAsset(reference) is not { } text || Parse(text.Text) is not { } config)
        {
            Complain("Can't get balance config: " + key);
            return null;
        }
        var rewards = new Dictionary<int, SettlementRewardBalanceItem>();
        foreach (var (perkId, tokens) in config.GetAllRewards())
            rewards[perkId] = new SettlementRewardBalanceItem([.. tokens.Select(token => new SettlementTokenReward(token.TokenId, token.Amount))]);
        if (rewards.Count == 0)
            Complain("SettlementRewardsConfig does not contain any rewards");
        return rewards;
    }
}
