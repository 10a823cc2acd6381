using System.Diagnostics.CodeAnalysis;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Extra moves bought for levels that were lost. A won level of the main way clears them all, any other one its own.</summary>
public interface IHotOffersSave
{
    string LastFailedLevelId { get; set; }

    int GetExtraMovesByLevelName(string levelName);

    /// <summary>Adds to those that the level has.</summary>
    void ModifyExtraMovesByLevelName(string levelName, int extraMoves);

    void ClearExtraMoves();

    /// <summary>How often the level had been lost when moves were last bought for it.</summary>
    int GetFailsOnPurchaseLastExtraMovesOfferForLevel(string levelName);

    void SetFailsOnPurchaseLastExtraMovesOfferForLevel(string levelName, int failsCount);

    void ClearFailsOnPurchaseLastExtraMovesOffer();
}

/// <summary>Offers nothing.</summary>
public sealed class MockHotOffers(ISaveStateProvider saveStateProvider) : IHotOffers
{
    public bool TryGetHotOfferData(HotOfferDisplayPoint displayPoint, IPurchasableByCrystalsView shop, [NotNullWhen(true)] out HotOffer? offer)
    {
        offer = null;
        return false;
    }

    public IReadOnlyList<HotOffer> GetExtraMovesCarouselSlides(IPurchasableByCrystalsView shop) => [];

    public void SetLasFailedLevelId(string levelId) => saveStateProvider.HotOffersSave.LastFailedLevelId = levelId;
}
