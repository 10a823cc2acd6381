namespace Orvat.DeveVudodad.Tokens.Impl;

/// <inheritdoc/>
public class TokenData : DataAsset, ITokenData
{
    [Authored] private SceneObject? _template = null;
    [Authored] private Sprite? _icon = null;
    [Authored] private string _viewValueFormat = "x{0}";
    [Authored] private string _name = "";
    [Authored] private string _description = "";
    [Authored] private string _unlockText = "";

    public string Name => _name;

    public string ViewFormat => _viewValueFormat;

    public SceneObject? Template => _template;

    public Sprite? Icon => _icon;

    public string Description => _description;

    public string UnlockText => _unlockText;

    public virtual IToken Create(int tokenId, ITokensBalanceItem tokensBalanceItem, ITokenSavesPartProvider tokenSavesPartProvider) =>
        new Token(tokenId, this, tokensBalanceItem, tokenSavesPartProvider);
}

public class TokenWithTimerData : TokenData
{
    public override IToken Create(int tokenId, ITokensBalanceItem tokensBalanceItem, ITokenSavesPartProvider tokenSavesPartProvider) =>
        new TokenWithTimer(tokenId, this, tokensBalanceItem, tokenSavesPartProvider);
}

public sealed class RecoverableTokenData : TokenWithTimerData
{
    /// <summary>Minutes until one is back.</summary>
    [Authored] private int _recoveryTime = 30;

    public int RecoveryTime => _recoveryTime;

    public override IToken Create(int tokenId, ITokensBalanceItem tokensBalanceItem, ITokenSavesPartProvider tokenSavesPartProvider) =>
        new RecoverableToken(tokenId, this, tokensBalanceItem, tokenSavesPartProvider);
}
