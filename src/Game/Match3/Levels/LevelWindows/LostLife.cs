using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using R3;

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
        var lives = _tokens.GetTokenById((int)TokenId.Life)!.Amount;
        _number.Value = $"{lives.CurrentValue + 1}";
        await Wait.Seconds(_secondsWhole, cancellation: DestroyToken);
        _heart.SetActive(false);
        _halves.SetActive(true);
        await Wait.Seconds(_secondsBroken, cancellation: DestroyToken);
        // The window has a gift for who has none left.
        lives.Subscribe(left => _number.Value = $"{left}").AddTo(this);
        _heart.SetActive(true);
    }
}
