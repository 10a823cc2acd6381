using Newtonsoft.Json;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>An entry of the live-ops calendar. Saved games hold copies of it.</summary>
public sealed record LiveOpsActionData : IComparable<LiveOpsActionData>
{
    public string ActionId { get; init; } = "";

    /// <summary>The kind of action, as in "battle_pass".</summary>
    public string ActionType { get; init; } = "";

    public bool IsActive { get; init; }

    public string[] Groups { get; init; } = [];

    /// <summary>Higher comes first, here and in the next two.</summary>
    public int ShowPriority { get; init; }

    public int HudPriority { get; init; }

    /// <summary>Decides which running action the player is reminded of after a start.</summary>
    public int ColdStartPriority { get; init; }

    public ActionHudLocation HudLocation { get; init; }

    /// <summary>An event rather than an offer.</summary>
    public bool IsEvent { get; init; }

    public bool IsRestartable { get; init; }

    public bool IsDowngradeCohortOnSkip { get; init; }

    /// <summary>The first that allows it launches the action.</summary>
    public LiveOpsActionRequirements[] RequirementsVariants { get; init; } = [];

    /// <summary>What only this kind of action understands, as JSON.</summary>
    public string ParametersJson { get; init; } = "";

    /// <summary>See <see cref="LiveOpsDuration"/>.</summary>
    [JsonProperty("_duration")]
    public string Duration { get; init; } = "";

    /// <summary>On which day of the month a monthly action starts.</summary>
    [JsonProperty("_monthlyStartDay")]
    public int MonthlyStartDay { get; init; }

    /// <summary>The duration in older entries. It wins unless it is 0.</summary>
    public int DurationMinutes { get; init; }

    /// <summary>The higher show priority comes first.</summary>
    public int CompareTo(LiveOpsActionData? other) => other is null ? 1 : other.ShowPriority.CompareTo(ShowPriority);

    public LiveOpsActionData WithMonthlyStartDay(int monthlyStartDay) => this with { MonthlyStartDay = monthlyStartDay };

    public int GetDurationInMinutes(long launchTimeLocalTicks) =>
        DurationMinutes != 0 ? DurationMinutes : LiveOpsDuration.GetMinutes(Duration, MonthlyStartDay, launchTimeLocalTicks);

    public int GetDurationInSeconds(long launchTimeLocalTicks) => GetDurationInMinutes(launchTimeLocalTicks) * 60;
}

/// <summary>Where on the screen a live-ops action has its icon.</summary>
public enum ActionHudLocation
{
    MiddleLeft = 0,
    MiddleRight = 1,
    BottomLeft = 2,
    BottomRight = 3,
}
