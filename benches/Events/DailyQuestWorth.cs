/*
 * Values the daily tasks entry by entry, because each has its own resources; the final rewards are
 * appended as one more step, so they count once in each run.
 */
using Engine;
using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

namespace Bench;

internal sealed class DailyQuestWorth : IEventWorth
{
    public string Name => "tasks of the day";

    public double GetWeek() => EventWorths.FindEntries(DailyQuestAction.ACTION_TYPE_STRING).Sum(action =>
    {
        var resources = Assets.Load<DailyQuestResourcesProvider>("daily-quest/resources")!.GetResources(action.ActionId)!;
        var tasks = resources.Config.Read()!;
        return EventWorths.Of(tasks.Steps.Append(tasks.FinalRewards).SelectMany(step => step.Rewards)) * EventWorths.CountRunsAWeek(action);
    });
}
