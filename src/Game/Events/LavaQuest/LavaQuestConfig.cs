using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>How long a run is, who falls out when, and what is left to share.</summary>
public sealed record LavaQuestConfig
{
    [JsonProperty("_levels")]
    public int Levels { get; init; }

    /// <summary>With the player.</summary>
    [JsonProperty("_players")]
    public int Players { get; init; }

    /// <summary>By those who are left at the end. The first is what windows promise.</summary>
    [JsonProperty("_rewards")]
    public IReadOnlyList<LavaQuestReward> Rewards { get; init; } = [];

    [JsonProperty("_defaultRewards")]
    public IReadOnlyList<TokenAmountById> DefaultRewards { get; init; } = [];

    [JsonProperty("_botsBalances")]
    public IReadOnlyList<LavaBotsBalance> BotsBalances { get; init; } = [];

    [JsonProperty("_cooldownMinutes")]
    public int CooldownMinutes { get; init; }

    [JsonProperty("_targetBotsRestProbabilities")]
    private IReadOnlyList<TargetBotsRestProbability> TargetBotsRestProbabilities { get; init; } = [];

    public int GetMaxTargetBotsRest() => TargetBotsRestProbabilities.Max(row => row.TargetBotsRest);

    public int GetTargetBotsRestByProbabilities(RandomSource random)
    {
        var rest = random.Range(0f, TargetBotsRestProbabilities.Sum(row => row.Probability));
        foreach (var row in TargetBotsRestProbabilities)
        {
            if (rest <= row.Probability)
                return row.TargetBotsRest;
            rest -= row.Probability;
        }
        // Sums of fractions may be a trifle short.
        return TargetBotsRestProbabilities[^1].TargetBotsRest;
    }

    public LavaBotsBalance GetBotsBalance(int targetBotsRest)
    {
        if (BotsBalances.FirstOrDefault(balance => balance.IsForTargetBotsRest(targetBotsRest)) is { } balance)
            return balance;
        Log.Exception(new KeyNotFoundException($"#LavaQuestConfig# Can't get bot balance for targetBotsRest={targetBotsRest}. Last balance used"));
        return BotsBalances[^1];
    }

    /// <summary>What a window has room for.</summary>
    public int GetRandomVisiblePlayersLimit(int targetBotsRest, int step, RandomSource random)
    {
        var row = GetBotsBalance(targetBotsRest).GetStep(step);
        return random.Range(row.VisiblePlayersMin, row.VisiblePlayersMax + 1);
    }
}

public sealed record LavaQuestReward
{
    [JsonProperty("_players")]
    public int Players { get; init; }

    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];
}

/// <summary>One way in which the others fall out. Its last row tells for which end it is made.</summary>
public sealed record LavaBotsBalance
{
    [JsonProperty("_stepsBalance")]
    public IReadOnlyList<StepBalance> StepsBalance { get; init; } = [];

    public bool IsForTargetBotsRest(int targetBotsRest) =>
        StepsBalance is [.., var last] && last.BotsRestMin <= targetBotsRest && targetBotsRest <= last.BotsRestMax;

    /// <summary>A run that was lost at its end counts one step more than there are.</summary>
    public StepBalance GetStep(int step) => StepsBalance[Math.Clamp(step, 0, StepsBalance.Count - 1)];
}

public sealed record StepBalance
{
    [JsonProperty("_botsRestMin")]
    public int BotsRestMin { get; init; }

    [JsonProperty("_botsRestMax")]
    public int BotsRestMax { get; init; }

    [JsonProperty("_visiblePlayersMin")]
    public int VisiblePlayersMin { get; init; }

    [JsonProperty("_visiblePlayersMax")]
    public int VisiblePlayersMax { get; init; }
}

public sealed record TargetBotsRestProbability
{
    [JsonProperty("_targetBotsRest")]
    public int TargetBotsRest { get; init; }

    /// <summary>Beside the others, which need not make 1.</summary>
    [JsonProperty("_probability")]
    public float Probability { get; init; }
}
