namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Two with the same values are two transactions all the same.</summary>
public sealed class Transaction(int tokenId, int value) : ITransaction
{
    public int TokenId => tokenId;

    public int Value => value;

    public override string ToString() => $"{value} of token {tokenId}";
}
