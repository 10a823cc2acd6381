using Engine;
using Orvat.DeveVudodad.Tokens;

namespace Workbench.Windows;

/// <summary>Gives the token button beside it its token.</summary>
public sealed class TokenOfButton : Component
{
    [Authored] private TokenId _token = TokenId.Coin;

    protected override void OnWake() => GetComponent<ITokenButton>()!.TokenId = (int)_token;
}
