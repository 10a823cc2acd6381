using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Plays animations one after another, once or again and again.</summary>
public sealed class PlayTweenWithDelay : Component
{
    [Authored] private float _delayBeforeStart = 0;
    [Authored] private float _delayBetweenTargets = 0;
    [Authored] private float _delayBeforeRepeatTweensList = 0;
    [Authored] private bool _isLoop = false;
    [Authored] private List<DelayedTargetTweens> _tweensList = [];

    private ITweenSequence? _tweenSequence;

    /// <summary>For those who wait for the whole list, in seconds.</summary>
    public float GetAllTweenDuration() => _delayBeforeStart + _delayBetweenTargets * (_tweensList.Count + 1);

    protected override void OnStart()
    {
        foreach (var tweens in _tweensList)
            if (tweens.IsNeedHideOnStart && tweens.Container.GetComponent<CanvasGroup>() is { } group)
                group.Alpha = 0;
        Play().Forget();
    }

    protected override void OnDestroy() => _tweenSequence?.Stop();

    private async ValueTask Play()
    {
        do
        {
            for (var i = 0; i < _tweensList.Count; i++)
            {
                var tweens = _tweensList[i];
                if (tweens.TweenSequenceData is not { } animation || !tweens.Container.SceneObject.IsActiveSelf)
                    continue;
                if (i == 0)
                    await Wait.Seconds(_delayBeforeStart, cancellation: DestroyToken);
                _tweenSequence = animation.CreateTweenSequence(tweens.Container);
                // Once, without asking for it: some sequences count the first round, others only what follows it.
                if (tweens.IsLoop)
                    _tweenSequence.SetLoops(-1);
                _tweenSequence.Play(0);
                await Wait.Seconds(_delayBetweenTargets, cancellation: DestroyToken);
            }
            // Even a list without a delay leaves time for the rest of the game.
            await Wait.Seconds(_delayBeforeRepeatTweensList, cancellation: DestroyToken);
        }
        while (_isLoop);
    }
}
