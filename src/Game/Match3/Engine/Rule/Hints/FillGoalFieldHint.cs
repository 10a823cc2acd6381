/*
 * Plays an effect from time to time once few enough slots are left without a fill goal's content.
 * A routine started on enabling waits for play to begin, gathers the fill goals once, then
 * repeats: wait, count the uncovered slots, play and wait for the end.
 */
using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Shows the last slots that a fill goal still needs.</summary>
public sealed class FillGoalFieldHint : ILiveContent
{
    [Inject] private Slots _slots = null!;
    [Authored] private FillGoalHintSlotEffectPlayer _fillGoalHintSlotEffectPlayer = null!;
    [Authored] private int _maxHintedSlotsToPlay = 0;
    [Authored] private float _initialHintDelay = 0;
    [Authored] private float _hintEffectPlayingInterval = 0;
    private List<FillGoal> _cashedFillGoals = [];

    protected override void OnEnable() => StartRoutine(PlayHints());

    private IEnumerator PlayHints()
    {
        // The field may be there before its level has begun, or after.
        while (SessionInfoModule.CurrentSessionInfo is not { isPlaying: true })
            yield return null;
        _cashedFillGoals = [.. SessionInfoModule.CurrentSessionInfo.GetGoals.OfType<FillGoal>()];
        if (_cashedFillGoals.Count == 0)
        {
            // Without a fill goal there is nothing to show, so the object removes itself and the
            // routine must stop before the endless loop.
            Kill();
            yield break;
        }
        for (var delay = _initialHintDelay; ; delay = _hintEffectPlayingInterval)
        {
            yield return new WaitSeconds(delay);
            // With a maximum of 5, 6 uncovered slots mean another wait of the interval, while 5
            // let the effect play.
            if (_slots.All.Count(IsUncovered) > _maxHintedSlotsToPlay)
                continue;
            var player = Content.Emit(_fillGoalHintSlotEffectPlayer);
            player.SetGoals(_cashedFillGoals);
            player.Play();
            // The next interval starts only when this player has completed or is going away, so
            // effects of this routine do not overlap.
            while (player is { IsDestroyed: false, IsKillInitedOnce: false } && !player.IsComplete())
                yield return null;
        }
    }

    /// <summary>
    /// One content whose short name matches any fill goal's target is enough to cover a slot.
    /// Imaginary slots are never counted.
    /// </summary>
    private bool IsUncovered(Slot slot) =>
        !slot.IsImaginary && !slot.GetContent().Exists(content => _cashedFillGoals.Exists(goal => goal.Target?.shortName == content.shortName));
}
