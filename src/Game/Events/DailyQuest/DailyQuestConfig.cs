using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>The balance of a daily quest.</summary>
public sealed record DailyQuestConfig
{
    [JsonProperty("_tasks")]
    public IReadOnlyList<TaskData> Tasks { get; init; } = [];

    /// <summary>For players whose first days have events of their own.</summary>
    [JsonProperty("_onboardingTasks")]
    public IReadOnlyList<TaskData> OnboardingTasks { get; init; } = [];

    [JsonProperty("_steps")]
    public IReadOnlyList<DailyQuestStep> Steps { get; init; } = [];

    [JsonProperty("_finalRewards")]
    public DailyQuestStep FinalRewards { get; init; } = new();

    [JsonProperty("_tasksLimit")]
    public int TasksLimit { get; init; }
}

public sealed record DailyQuestStep
{
    [JsonProperty("_stepName")]
    public string StepName { get; init; } = "";

    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];
}
