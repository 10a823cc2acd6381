using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The chest in the window of a prize.</summary>
public sealed class PrizeChest : Component, IDataConsumer
{
    [Authored] private ChestTweenView _chest = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<RacePrize>() is { } prize)
            _chest.SetSkin(prize.ChestType);
    }
}
