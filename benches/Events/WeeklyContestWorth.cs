using Engine;
using Orvat.HollinOfUsko.WeaklyContest;

namespace Bench;

/// <summary>For somebody who plays as usual: the tasks bring them so many tokens, and the neighbours let them end as the third.</summary>
internal sealed class WeeklyContestWorth : IEventWorth
{
    private const int UsualTokens = 90;
    private const int UsualPlace = 3;

    public string Name => "contest of the week";

    public double GetWeek()
    {
        var config = RecordJson.Read<WeeklyContestConfig>(Assets.Load<TextAsset>("weekly-contest/balance")!.Text);
        var stages = config.StagesData.SelectMany(stage => stage.Rewards).Where(reward => reward.TargetProgress <= UsualTokens).SelectMany(reward => reward.Rewards);
        var place = config.RewardsByPlace.Where(prize => prize.Place == UsualPlace).SelectMany(prize => prize.Rewards);
        return EventWorths.FindEntries(WeeklyContestAction.ACTION_TYPE_STRING).Sum(EventWorths.CountRunsAWeek) * EventWorths.Of(stages.Concat(place));
    }
}
