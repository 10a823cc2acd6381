using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>What destroyed pieces are worth, by chip type.</summary>
public interface IBombBalancePart : IBalancePart
{
    IEnumerable<IBombBalanceItem> Items { get; }

    IBombBalanceItem GetBalanceItemById(int id);
}
