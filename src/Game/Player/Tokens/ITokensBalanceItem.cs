namespace Orvat.DeveVudodad.Tokens;

public interface ITokensBalanceItem
{
    int DefaultAmount { get; }

    int DefaultMaxValue { get; }
}
