using Engine;
using Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

namespace Bench;

internal sealed class LavaQuestWorth : IEventWorth
{
    /// <summary>Who wins eight levels in ten gets across once in three pots.</summary>
    private const double ShareOfVictories = 1 / 3.0;

    public string Name => "soup";

    public double GetWeek()
    {
        var balance = RecordJson.Read<LavaQuestConfig>(Assets.Load<TextAsset>("lava-quest/balance")!.Text);
        return EventWorths.FindEntries(LavaQuestAction.ACTION_TYPE_STRING).Sum(EventWorths.CountRunsAWeek) * ShareOfVictories * EventWorths.Of(balance.DefaultRewards);
    }
}
