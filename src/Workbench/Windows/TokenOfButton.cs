using Engine;
using Orvat.DeveVudodad.Tokens;

namespace Workbench.Windows;

/// <summary>Gives the token button beside it its token, and marks a toggle that is on.</summary>
public sealed class TokenOfButton : Component
{
    [Authored] private TokenId _token = TokenId.Coin;
    [Authored] private SceneObject? _mark = null;

    protected override void OnWake()
    {
        GetComponent<ITokenButton>()!.TokenId = (int)_token;
        if (GetComponent<ITokenToggle>() is not { } toggle)
            return;
        toggle.IsAvailable = true;
        toggle.OnChangeStateToken += (isActive, _) => _mark?.SetActive(isActive);
    }
}
