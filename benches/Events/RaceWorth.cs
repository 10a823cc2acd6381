using Engine;
using Orvat.DeveVudodad.Tournaments.Impl;

namespace Bench;

/// <summary>For somebody who plays as usual: the rivals let them end as the sixth.</summary>
internal sealed class RaceWorth : IEventWorth
{
    private const int UsualPlace = 6;

    public string Name => "cup";

    public double GetWeek()
    {
        var resources = Assets.Load<RaceResources>(Assets.Load<RacesResourcesProvider>("races/races")!.FindResources(UskanCupAction.ACTION_TYPE_STRING)!.AssetId)!;
        resources.TryGetConfig("default", out var document);
        var config = RecordJson.Read<RaceConfig>(Assets.Load<TextAsset>(document!.AssetId)!.Text);
        return EventWorths.Of(config.RewardsByPlace.Where(prize => prize.Place == UsualPlace).SelectMany(prize => prize.TokensAmounts).Append(config.QualificationReward))
            * EventWorths.FindEntries(UskanCupAction.ACTION_TYPE_STRING).Sum(EventWorths.CountRunsAWeek);
    }
}
