using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Tells what leaving a level costs: a life, unless lives are unlimited for now.</summary>
public sealed class LevelExitConfirmLossesVisualizer : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private SceneObject _defaultDescription = null!;
    [Authored] private SceneObject _unlimitedLivesDescription = null!;

    protected override void OnStart()
    {
        var isUnlimited = _tokens.IsTokenExistAndPositiveAmount((int)TokenId.LivesUnlimited);
        _defaultDescription.SetActive(!isUnlimited);
        _unlimitedLivesDescription.SetActive(isUnlimited);
    }
}
