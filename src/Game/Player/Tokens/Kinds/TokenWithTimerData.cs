namespace Orvat.DeveVudodad.Tokens.Impl;

public class TokenWithTimerData : TokenData
{
    public override IToken Create(int tokenId, ITokensBalanceItem tokensBalanceItem, ITokenSavesPartProvider tokenSavesPartProvider) =>
        new TokenWithTimer(tokenId, this, tokensBalanceItem, tokenSavesPartProvider);
}
