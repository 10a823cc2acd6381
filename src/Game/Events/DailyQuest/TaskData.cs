using Newtonsoft.Json;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>A task that a daily quest can choose.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TaskData
{
    public TaskData()
    {
    }

    /// <summary>A task that was chosen before: the conditions for choosing it no longer matter.</summary>
    public TaskData(string name, IEnumerable<int> steps)
    {
        Name = name;
        Steps = [.. steps];
    }

    /// <summary>Says what kind of task it is.</summary>
    [JsonProperty("_name")]
    public string Name { get; private set; } = "";

    /// <summary>The progress at which each step is reached.</summary>
    [JsonProperty("_steps")]
    public IReadOnlyList<int> Steps { get; private set; } = [];

    /// <summary>The live-ops action without which the task makes no sense, if there is one.</summary>
    [JsonProperty("_activeAction")]
    public string ActiveAction { get; private set; } = "";

    /// <summary>Higher is chosen first.</summary>
    [JsonProperty("_priority")]
    public int Priority { get; private set; }

    /// <summary>How much longer than the quest's start the action has to run.</summary>
    [JsonProperty("_minDaysBeforeActionEnd")]
    public int MinDaysBeforeActionEnd { get; private set; }
}
