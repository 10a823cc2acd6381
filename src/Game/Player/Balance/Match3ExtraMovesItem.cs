/*
 * Hands the message's added products on as the interface's bonus type.
 */
using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class Match3ExtraMovesItem : IMovePurchaseData
{
    IEnumerable<IExtraBonusData> IMovePurchaseData.AdditiveProducts => AdditiveProducts;
}
