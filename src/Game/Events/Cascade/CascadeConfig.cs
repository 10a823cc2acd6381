using Newtonsoft.Json;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Cascades;

/// <summary>What the event asks for and pays.</summary>
public sealed record CascadeConfig
{
    [JsonProperty("_goal")]
    public CascadeGoal Goal { get; init; }

    [JsonProperty("_normalLevelMultiplier")]
    public int NormalLevelMultiplier { get; init; }

    [JsonProperty("_hardLevelMultiplier")]
    public int HardLevelMultiplier { get; init; }

    [JsonProperty("_superHardLevelMultiplier")]
    public int SuperHardLevelMultiplier { get; init; }

    /// <summary>At least two, in ascending order.</summary>
    [JsonProperty("_steps")]
    public CascadeStep[] Steps { get; init; } = [];

    /// <summary>Shown as the great prize. The last step pays it with its own.</summary>
    [JsonProperty("_finalReward")]
    public TokenAmountById? FinalReward { get; init; }

    [JsonProperty("_targetContent")]
    public SlotContentData TargetContent { get; init; } = new();
}

public sealed record CascadeStep
{
    /// <summary>Nothing else in the game has the same: those who change rewards go by it.</summary>
    [JsonProperty("_stepName")]
    public string StepName { get; init; } = "";

    [JsonProperty("_target")]
    public int Target { get; init; }

    [JsonProperty("_rewards")]
    public TokenAmountById[] Rewards { get; init; } = [];
}
