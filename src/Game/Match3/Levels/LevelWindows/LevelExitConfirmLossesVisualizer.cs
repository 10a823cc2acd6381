using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Tells what leaving a level costs: a life, unless lives are unlimited for now, or none is lost yet at all.</summary>
public sealed class LevelExitConfirmLossesVisualizer : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private IGameProgressData _progress = null!;

    [Authored] private SceneObject _defaultDescription = null!;
    [Authored] private SceneObject _unlimitedLivesDescription = null!;

    protected override void OnStart()
    {
        var isLifeLost = !_tokens.IsTokenExistAndPositiveAmount((int)TokenId.LivesUnlimited)
            && _progress.IsPersistentTriggerTypeActivated(PersistentProgressTriggerType.StartBurnLife);
        _defaultDescription.SetActive(isLifeLost);
        _unlimitedLivesDescription.SetActive(!isLifeLost);
    }
}
