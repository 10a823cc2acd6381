using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Lets the life that a level cost break before the player's eyes, and counts the others. Where none was lost there is nothing to see.</summary>
public sealed class LostLife : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    [Authored] private SceneObject _heart = null!;
    [Authored] private Text _number = null!;
    [Authored] private SceneObject _halves = null!;
    [Authored] private float _secondsWhole = 0.8f;
    [Authored] private float _secondsBroken = 0.7f;

    protected override void OnStart()
    {
        if (_levelSelectors.IsLifeLost)
            Break().Forget();
        else
            SceneObject.SetActive(false, "no life was lost");
    }

    private async ValueTask Break()
    {
        var left = _tokens.GetTokenById((int)TokenId.Life)!.Amount.CurrentValue;
        _number.Value = $"{left + 1}";
        await Wait.Seconds(_secondsWhole, cancellation: DestroyToken);
        _heart.SetActive(false);
        _halves.SetActive(true);
        await Wait.Seconds(_secondsBroken, cancellation: DestroyToken);
        _number.Value = $"{left}";
        _heart.SetActive(true);
    }
}
