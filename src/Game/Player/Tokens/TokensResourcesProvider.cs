using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>What each token is.</summary>
public sealed class TokensResourcesProvider : DataAsset
{
    [Authored] private IdMap<int, TokenData> _tokens = new();

    /// <summary>Those that let an amulet be used without end for a while.</summary>
    [Authored] private TokenId[] _amuletsUnlimsTokens = [];
    [Authored] private SceneObject? _tokenConvertWindow = null;

    public int[] Keys => _tokens.Keys;

    public IReadOnlyList<TokenId> AmuletsUnlimsTokens => _amuletsUnlimsTokens;

    public SceneObject? TokenConvertWindow => _tokenConvertWindow;

    public TokenData GetTokenDataById(int tokenId) => _tokens[tokenId];
}
