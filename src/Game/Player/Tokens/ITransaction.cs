namespace Orvat.DeveVudodad.Tokens;

/// <summary>A change of a token's amount: a gain above 0, a spend below.</summary>
public interface ITransaction
{
    int TokenId { get; }

    int Value { get; }
}
