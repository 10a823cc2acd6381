using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Gives running actions the order of the new calendar, and its rule that some kinds never run beside each other.</summary>
public sealed class FixSave465 : IFixSaveState
{
    private const string LineEventsGroup = "line_event";
    private const string TokenEventsGroup = "token_event";

    private static readonly Dictionary<string, (int Show, int Hud)> Priorities = new()
    {
        ["special_offer_soft"] = (1500, 1200),
        ["special_offer_hard"] = (1500, 1200),
        ["piggy_bank"] = (1200, 1400),
        ["starter_pack"] = (1800, 1300),
        ["starter_pack_price_3"] = (1800, 1300),
        ["vorq_offer"] = (1500, 1200),
        ["chain_offer"] = (1200, 1000),
        ["battle_pass"] = (1700, 1500),
        ["battle_pass_first"] = (1700, 1500),
        ["weekly_tournament"] = (1600, 1300),
        ["daily_tournament"] = (1000, 1200),
        ["puppet_show"] = (1900, 1100),
        ["uskan_bingo"] = (1100, 1000),
        ["juusko"] = (1100, 1000),
        ["stars_challenge"] = (1900, 1100),
    };

    public SaveState Fix(SaveState saveState)
    {
        saveState.LiveOpsActionsSave.ChangeLaunchedActions(action =>
        {
            if (Priorities.TryGetValue(action.ActionData.ActionId, out var priorities))
                action.ActionData = action.ActionData with { ShowPriority = priorities.Show, HudPriority = priorities.Hud };
            action.ActionData = action.ActionData.ActionType switch
            {
                "puppet_show" or "stars_challenge" => RunAlone(action.ActionData, LineEventsGroup),
                "uskan_bingo" or "juusko" => RunAlone(action.ActionData, TokenEventsGroup),
                _ => action.ActionData,
            };
        });
        return saveState;
    }

    private static LiveOpsActionData RunAlone(LiveOpsActionData action, string group) => action with
    {
        Groups = [group],
        RequirementsVariants =
        [
            .. action.RequirementsVariants.Take(1).Select(variant =>
                variant with { LaunchRules = variant.LaunchRules with { RunningGroup = new IncludeExcludeStringPair { Exclude = group } } }),
            .. action.RequirementsVariants.Skip(1),
        ],
    };
}
