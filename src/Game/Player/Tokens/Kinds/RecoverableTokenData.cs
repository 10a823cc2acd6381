namespace Orvat.DeveVudodad.Tokens.Impl;

public sealed class RecoverableTokenData : TokenWithTimerData
{
    /// <summary>Minutes until one is back.</summary>
    [Authored] private int _recoveryTime = 30;

    public int RecoveryTime => _recoveryTime;

    public override IToken Create(int tokenId, ITokensBalanceItem tokensBalanceItem, ITokenSavesPartProvider tokenSavesPartProvider) =>
        new RecoverableToken(tokenId, this, tokensBalanceItem, tokenSavesPartProvider);
}
