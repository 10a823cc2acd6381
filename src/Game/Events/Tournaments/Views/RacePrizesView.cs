using Orvat.Framework;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>What the first places of a race win, for who has not joined yet.</summary>
public sealed class RacePrizesView : Component, IDataConsumer
{
    [Authored] private List<PrizeView> _prizes = [];

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<RaceAction>() is not { } race)
            return;
        for (var i = 0; i < _prizes.Count; i++)
            if (race.FindPrize(i + 1) is { } prize)
                _prizes[i].Show(race.GetRewards(prize), prize.ChestType);
    }
}
