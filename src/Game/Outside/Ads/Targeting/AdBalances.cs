using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Ads;

/// <summary>What a feature gives for ads, and when.</summary>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public abstract record AdBalance
{
    /// <summary>The number of the level before which it begins.</summary>
    public int StartedLevel { get; init; }
}

/// <param name="Probability">The share of the draw that falls to it.</param>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed record AdReward(TokenId RewardId, int RewardAmount, float Probability = 0) : IAdReward
{
    int IAdReward.RewardId => (int)RewardId;

    /// <summary>What is left of the shares falls to the last.</summary>
    public static AdReward? Roll(IReadOnlyList<AdReward> rewards)
    {
        var chance = Randomness.Game.NextFloat();
        foreach (var reward in rewards)
            if ((chance -= reward.Probability) <= 0)
                return reward;
        return rewards.LastOrDefault();
    }
}

/// <summary>The numbers of a feature for each group of players, by the groups' ids.</summary>
/// <param name="isValid">Tells those apart that would give nothing for an ad, or no ad at all. They count as missing.</param>
public sealed class CohortBalanceLoader<T>(Func<Dictionary<string, T>> read, string emptyMessage, Func<T, bool>? isValid = null) where T : AdBalance
{
    private const string Default = "default";

    private OrderedDictionary<string, T>? _balances;

    /// <summary>Those for everybody come before those of the group, and if there are neither, the first.</summary>
    public T GetBalance(string cohortId)
    {
        _balances ??= new(read().Where(entry => entry.Value is { } balance && isValid?.Invoke(balance) != false), StringComparer.OrdinalIgnoreCase);
        if (_balances.Count == 0)
            throw new InvalidOperationException(emptyMessage);
        return _balances.GetValueOrDefault(Default) ?? _balances.GetValueOrDefault(cohortId) ?? _balances.GetAt(0).Value;
    }
}
