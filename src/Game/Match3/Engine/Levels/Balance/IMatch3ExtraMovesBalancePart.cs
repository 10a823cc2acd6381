using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Match3.Impl;

public interface IMatch3ExtraMovesBalancePart : IBalancePart
{
    /// <summary>The offer after so many were bought in the level; the last one repeats.</summary>
    IMovePurchaseData GetBalanceItemById(int prolongationId);
}
