using Newtonsoft.Json;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Saves and the configuration know the numbers.</summary>
public enum PushType
{
    Test = 0,
    LivesRestored = 1,
    LavaQuestCooldownFinished = 2,
    LavaQuestExit = 3,
    LoseStreakExit = 4,
    PlayerAbsent3Days = 5,
    PlayerAbsent7Days = 6,
    PlayerAbsent14Days = 7,
    CharacterGift = 8,
    TournamentEnding = 9,
}

/// <summary>What reminders say, and when they may come.</summary>
public sealed record PushNotificationsConfig
{
    [JsonProperty("max_pushes_per_day")]
    public int MaxPushesPerDay { get; init; }

    [JsonProperty("quiet_hours_start")]
    public TimeSpan QuietHoursStart { get; init; }

    [JsonProperty("quiet_hours_end")]
    public TimeSpan QuietHoursEnd { get; init; }

    /// <summary>Between two reminders.</summary>
    [JsonProperty("cooldown_minutes")]
    public int CooldownMinutes { get; init; }

    /// <summary>Who was just here needs none.</summary>
    [JsonProperty("min_offline_minutes")]
    public int MinOfflineMinutes { get; init; }

    /// <summary>One a kind.</summary>
    [JsonProperty("pushes")]
    public IReadOnlyList<PushDefinition> Pushes { get; init; } = [];

    public bool IsQuiet(DateTime time) => QuietHoursStart > QuietHoursEnd
        ? time.TimeOfDay >= QuietHoursStart || time.TimeOfDay < QuietHoursEnd
        : time.TimeOfDay >= QuietHoursStart && time.TimeOfDay < QuietHoursEnd;

    public DateTime GetNextMorning(DateTime time)
    {
        var morning = time.Date + QuietHoursEnd;
        return morning > time ? morning : morning.AddDays(1);
    }
}

public sealed record PushDefinition
{
    [JsonProperty("type")]
    public PushType Type { get; init; }

    /// <summary>The smallest wins where a day has too many.</summary>
    [JsonProperty("priority")]
    public int Priority { get; init; }

    [JsonProperty("cancelIfNotRelevant")]
    public bool CancelIfNotRelevant { get; init; }

    /// <summary>What falls into quiet hours waits for their end, or is dropped.</summary>
    [JsonProperty("moveToMorning")]
    public bool MoveToMorning { get; init; }

    /// <summary>Texts are localization keys.</summary>
    [JsonProperty("header")]
    public string Header { get; init; } = "";

    /// <summary>They take turns.</summary>
    [JsonProperty("text")]
    public IReadOnlyList<string> Text { get; init; } = [];

    [JsonProperty("delay_minutes")]
    public int DelayMinutes { get; init; }

    [JsonProperty("min_progress")]
    public int MinProgress { get; init; }

    [JsonProperty("min_lose_streak")]
    public int MinLoseStreak { get; init; }

    [JsonProperty("send_before_end_minutes")]
    public int SendBeforeEndMinutes { get; init; }

    /// <summary>The last place of which the cup's end is worth a word.</summary>
    [JsonProperty("uskan_cup_top")]
    public int UskanCupTop { get; init; }

    [JsonProperty("archery_arena_top")]
    public int ArcheryArenaTop { get; init; }

    /// <summary>How much must be left of the contest after a quiet night.</summary>
    [JsonProperty("min_remaining_after_morning_minutes")]
    public int MinRemainingAfterMorningMinutes { get; init; }

    public string GetText(int index) => Text.Count == 0 ? "" : Text[(index % Text.Count + Text.Count) % Text.Count];
}
