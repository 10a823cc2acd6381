using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>Which tokens there are, and what they start with.</summary>
public interface ITokensBalancePart : IBalancePart
{
    IEnumerable<int> Ids { get; }

    ITokensBalanceItem GetBalanceItemById(int id);
}

public interface ITokensBalanceItem
{
    int DefaultAmount { get; }

    int DefaultMaxValue { get; }
}
