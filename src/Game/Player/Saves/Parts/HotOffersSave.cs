using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class HotOffersSave : IHotOffersSave, ISavesPart
{
    public int GetExtraMovesByLevelName(string levelName) => ExtraMovesByLevelName.GetValueOrDefault(levelName);

    public void ModifyExtraMovesByLevelName(string levelName, int extraMoves) =>
        ExtraMovesByLevelName[levelName] = GetExtraMovesByLevelName(levelName) + extraMoves;

    public void ClearExtraMoves() => ExtraMovesByLevelName.Clear();

    public int GetFailsOnPurchaseLastExtraMovesOfferForLevel(string levelName) =>
        FailsCountOnPurchaseLastExtraMovesOffersForLevel.GetValueOrDefault(levelName);

    public void SetFailsOnPurchaseLastExtraMovesOfferForLevel(string levelName, int failsCount) =>
        FailsCountOnPurchaseLastExtraMovesOffersForLevel[levelName] = failsCount;

    public void ClearFailsOnPurchaseLastExtraMovesOffer() => FailsCountOnPurchaseLastExtraMovesOffersForLevel.Clear();
}
