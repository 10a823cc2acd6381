/*
 * Values four events whose rewards lie along a fixed row of steps or stages. Each class multiplies
 * the worth of all its rewards by the runs a week of its active calendar entries, so a player is
 * taken to reach the end in each run. Stars and puppets share LineEventWorths, since both balances
 * are an ILineEventBalance.
 */
using Engine;
using Orvat.HollinOfUsko.Juusko;
using Orvat.HollinOfUsko.LineEvents;
using Orvat.HollinOfUsko.PuppetShow;
using Orvat.HollinOfUsko.StarsChallege;
using Orvat.HollinOfUsko.UskanBingo;

namespace Bench;

internal sealed class UskanBingoWorth : IEventWorth
{
    public string Name => "frog choir";

    public double GetWeek()
    {
        var balance = RecordJson.Read<UskanBingoBalanceConfig>(Assets.Load<TextAsset>("uskan-bingo/balance")!.Text);
        // One balance serves all entries of this type, so their runs can be summed first: two
        // entries of one run a week each double the worth.
        return EventWorths.FindEntries(UskanBingoAction.ACTION_TYPE_STRING).Sum(EventWorths.CountRunsAWeek) * EventWorths.Of(balance.Steps.SelectMany(step => step.Rewards));
    }
}

internal sealed class StarsWorth : IEventWorth
{
    public string Name => "starry nights";

    public double GetWeek() => LineEventWorths.GetWeek(
        StarsChallengeAction.ACTION_TYPE_STRING, RecordJson.Read<StarsChallengeBalanceConfig>(Assets.Load<TextAsset>("stars/balance")!.Text));
}

internal sealed class PuppetsWorth : IEventWorth
{
    public string Name => "puppet show";

    public double GetWeek() => LineEventWorths.GetWeek(
        PuppetShowAction.ACTION_TYPE_STRING, RecordJson.Read<PuppetShowConfig>(Assets.Load<TextAsset>("puppets/balance")!.Text));
}

internal static class LineEventWorths
{
    /// <summary>
    /// With no active entry the sum of runs is 0, and so is the result, though the stages are still
    /// priced.
    /// </summary>
    public static double GetWeek(string actionType, ILineEventBalance balance) =>
        EventWorths.FindEntries(actionType).Sum(EventWorths.CountRunsAWeek) * EventWorths.Of(balance.Stages.SelectMany(stage => stage.Rewards));
}

internal sealed class JuuskoWorth : IEventWorth
{
    public string Name => "Barbara's tour";

    public double GetWeek()
    {
        var balance = RecordJson.Read<JuuskoConfig>(Assets.Load<TextAsset>("juusko/balance")!.Text);
        return EventWorths.FindEntries(JuuskoAction.ACTION_TYPE_STRING).Sum(EventWorths.CountRunsAWeek) * EventWorths.Of(balance.Steps.SelectMany(step => step.Rewards));
    }
}
