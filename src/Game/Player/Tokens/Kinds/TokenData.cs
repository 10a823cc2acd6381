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

/// <summary>Adds what a shop needs to sell the token. As the player owns it, it is a plain <see cref="Token"/>.</summary>
public sealed class PurchasedTokenData : TokenData
{
    [Authored] private Sprite? _shopIcon = null;
    [Authored] private SceneObject? _shopItem = null;
    [Authored] private SceneObject? _shopView = null;
    [Authored, TokenId] private TokenId _resourceTokenId = default;

    public Sprite? ShopIcon => _shopIcon;

    public SceneObject? ShopItem => _shopItem;

    public SceneObject? ShopView => _shopView;

    /// <summary>The token that it is paid with.</summary>
    public int ResourceTokenId => (int)_resourceTokenId;
}
