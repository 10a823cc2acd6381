using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Lets the board glitter as soon as the level can be played, and from time to time.</summary>
public sealed class FieldGlittingGoalHint : ILiveContent
{
    /// <summary>Must start by itself.</summary>
    [Authored] private GoalHintSlotEffectPlayer _goalHintSlotEffectPlayer = null!;

    [Authored] private float _initialHintDelay = 0;
    [Authored] private float _hintEffectPlayingInterval = 0;

    protected override void OnEnable() => StartRoutine(PlayHints());

    private IEnumerator PlayHints()
    {
        for (var delay = _initialHintDelay; ; delay = _hintEffectPlayingInterval)
        {
            yield return new WaitSeconds(delay);
            while (SessionInfoModule.CurrentSessionInfo is not { isPlaying: true })
                yield return null;
            var player = Content.Emit(_goalHintSlotEffectPlayer);
            while (player is { IsDestroyed: false, IsKillInitedOnce: false } && !player.IsComplete())
                yield return null;
        }
    }
}
