/*
 * Values three kinds of race by the prize for one fixed place, each times its own runs a week.
 */
using Engine;
using Orvat.DeveVudodad.Tournaments.Impl;

namespace Bench;

/// <summary>For somebody who plays as usual: the rivals let them end as the sixth.</summary>
internal sealed class RaceWorth : IEventWorth
{
    private const int UsualPlace = 6;

    public string Name => "races";

    public double GetWeek() => new[] { UskanCupAction.ACTION_TYPE_STRING, ArcheryArenaAction.ACTION_TYPE_STRING, WeeklyTournamentAction.ACTION_TYPE_STRING }.Sum(
        type => GetRace(type) * EventWorths.FindEntries(type).Sum(EventWorths.CountRunsAWeek));

    /// <summary>
    /// The asset is found in two steps: the provider maps the type to an AssetId, which then loads
    /// the balance. The qualification reward is counted once a race, on top of the prize.
    /// </summary>
    private static double GetRace(string type)
    {
        var resources = Assets.Load<RaceResources>(Assets.Load<RacesResourcesProvider>("races/races")!.FindResources(type)!.AssetId)!;
        var config = resources.Configs["default"].Read()!;
        return EventWorths.Of(config.RewardsByPlace.Where(prize => prize.Place == UsualPlace).SelectMany(prize => prize.TokensAmounts).Append(config.QualificationReward));
    }
}
