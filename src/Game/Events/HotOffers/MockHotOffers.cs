using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Offers nothing, but remembers what there would be offers for.</summary>
public sealed class MockHotOffers(ISaveStateProvider saveStateProvider) : IHotOffers
{
    public void SetLasFailedLevelId(string levelId) => saveStateProvider.HotOffersSave.LastFailedLevelId = levelId;
}
