using Engine;
using Orvat.HollinOfUsko.Juusko;
using Orvat.HollinOfUsko.UskanBingo;

namespace Bench;

internal sealed class UskanBingoWorth : IEventWorth
{
    public string Name => "frog choir";

    public double GetWeek()
    {
        var balance = RecordJson.Read<UskanBingoBalanceConfig>(Assets.Load<TextAsset>("uskan-bingo/balance")!.Text);
        return EventWorths.FindEntries(UskanBingoAction.ACTION_TYPE_STRING).Sum(EventWorths.CountRunsAWeek) * EventWorths.Of(balance.Steps.SelectMany(step => step.Rewards));
    }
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
