using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The player got something other than crystals.</summary>
[Event("balance_get", Firebase = "from from_details entity_type count quest_streak_level hard_spend_total hard_get_total golden_pass",
    FirebaseAtStart = "from count entity_type golden_pass quest_streak_level from_details")]
public sealed record BalanceGet(
    string From, string FromDetails,
    [OneOf("gold", "hammer", "squash", "horizontal_booster", "vertical_booster", "shuffler", "rocket", "rainbow", "lives", "unlimited_lives", "bomb",
        "total_unlim_rocket", "total_unlim_rainbow", "total_unlim_bomb", "tournament_token", "stars", "merge_tokens")] string EntityType,
    string QuestStreakLevel, int Count, string GoldenPass, int HardSpendTotal, int HardGetTotal) : EventData;

[Event("balance_spend", Firebase = "type count entity_type golden_pass hard_spend_total hard_get_total", FirebaseAtStart = "from count entity_type golden_pass")]
public sealed record BalanceSpend(
    [OneOf("gold", "hammer", "squash", "horizontal_booster", "vertical_booster", "shuffler", "rocket", "rainbow", "lives", "unlimited_lives", "bomb",
        "total_unlim_rocket", "total_unlim_rainbow", "total_unlim_bomb", "stars", "merge_tokens")] string EntityType,
    string Type, int Count, string GoldenPass, int HardSpendTotal, int HardGetTotal, [FirebaseOnly] string From) : EventData;

/// <summary>The player got crystals.</summary>
[Event("hard_get", Firebase = "from count golden_pass quest_streak_level hard_spend_total hard_get_total", FirebaseAtStart = "from count golden_pass quest_streak_level")]
public sealed record HardGet(
    string From, string QuestStreakLevel, int Count, string GoldenPass, int HardGetTotal, int HardSpendTotal, string FromDetails) : EventData;

[Event("hard_spend", Firebase = "type count golden_pass quest_streak_level entity_type hard_spend_total hard_get_total",
    FirebaseAtStart = "type count golden_pass quest_streak_level entity_type")]
public sealed record HardSpend(
    string QuestStreakLevel, string Type,
    [OneOf("golden_pack", "extra_step", "lives", "rockets_pack", "rainbow_pack", "bombs_pack", "hammer_pack", "horizontal_booster_pack",
        "vertical_booster_pack", "shuffler_pack", "cheats")] string EntityType,
    int Count, string GoldenPass, int HardSpendTotal, int HardGetTotal) : EventData;

public static class TokenEvents
{
    public static void BindTokenEvents(this Container container)
    {
        container.BindEvent<BalanceGetSignal, IPlayerStanding>((signal, player) => new BalanceGet(
            signal.From, signal.FromDetails, signal.EntityType, player.QuestStreakLevel, signal.Count, player.GoldenPass, signal.HardSpendTotal, signal.HardGetTotal));
        container.BindEvent<BalanceSpendSignal, IPlayerStanding>((signal, player) => new BalanceSpend(
            signal.EntityType, signal.From, signal.Count, player.GoldenPass, signal.HardSpendTotal, signal.HardGetTotal, signal.From));
        container.BindEvent<HardGetSignal, IPlayerStanding>((signal, player) => new HardGet(
            signal.From, player.QuestStreakLevel, signal.Count, player.GoldenPass, signal.HardGetTotal, signal.HardSpendTotal, signal.FromDetails));
        container.BindEvent<HardSpendSignal, IPlayerStanding>((signal, player) => new HardSpend(
            player.QuestStreakLevel, signal.From, signal.EntityType, signal.Count, player.GoldenPass, signal.HardSpendTotal, signal.HardGetTotal));
    }
}
