using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>What is sold for money.</summary>
public interface IPurchasesBalance : IBalancePart
{
    /// <summary>Stands before a price while the store has told none.</summary>
    string DefaultCurrency { get; }

    IEnumerable<int> Ids { get; }

    IPurchasesBalanceItem GetBalanceItemById(int id);

    IPurchasesBalanceItem? GetBalanceItemByOrvatItemId(string id);
}
