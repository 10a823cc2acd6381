using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Workbench.Windows;

/// <summary>Lets the button beside it give the player something, or take it, with a flight between itself and the counter.</summary>
public sealed class TokenSource : Component
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private TokenId _token = TokenId.Coin;
    [Authored] private int _amount = 0;

    protected override void OnWake() => GetComponent<Button>()!.Clicked += Give;

    private void Give() => _tokens.CarryOut(_tokens.CreateTransaction((int)_token, _amount, "gallery"), new DataProvider(Transform));
}
