/*
 * Sums over the active cascades of the calendar: each entry has its own ladder, so the worth of
 * all its steps is multiplied by its own runs a week before adding.
 */
using Engine;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Cascades.Impl;

namespace Bench;

internal sealed class CascadeWorth : IEventWorth
{
    public string Name => "cascades";

    public double GetWeek()
    {
        var cascades = Assets.Load<CascadeResourcesProvider>("live-ops/cascades")!;
        return EventWorths.FindEntries("cascades").Sum(action =>
        {
            var ladder = cascades.GetResources(action.ActionId)!.Configs["default"].Read()!;
            return EventWorths.Of(ladder.Steps.SelectMany(step => step.Rewards)) * EventWorths.CountRunsAWeek(action);
        });
    }
}
