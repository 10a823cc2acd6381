using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Celebrates in the player's row what the last level brought.</summary>
public sealed class LeaderboardLevelCompleteEffectsPlayer : Component
{
    [Authored] private List<SceneObject> _effects = [];
    [Authored] private Transform _target = null!;
    [Authored] private ITweenSequenceData _tween = null!;

    public void PlayEffects()
    {
        _effects.ForEach(effect => effect.SetActive(true));
        _tween.CreateTweenSequence(_target).Play(0);
    }

    protected override void OnDisable() => _effects.ForEach(effect => effect.SetActive(false));
}
