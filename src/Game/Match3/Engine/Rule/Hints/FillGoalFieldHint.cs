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

    public override void Initialize()
    {
        base.Initialize();
        Match3Module.OnSessionStart += OnLevelStart;
    }

    protected override void OnKill()
    {
        Match3Module.OnSessionStart -= OnLevelStart;
        base.OnKill();
    }

    private void OnLevelStart(ILevelSession session)
    {
        _cashedFillGoals = [.. SessionInfoModule.CurrentSessionInfo?.GetGoals.OfType<FillGoal>() ?? []];
        if (_cashedFillGoals.Count > 0)
            StartRoutine(PlayHints());
        else
            Kill();
    }

    private IEnumerator PlayHints()
    {
        for (var delay = _initialHintDelay; ; delay = _hintEffectPlayingInterval)
        {
            yield return new WaitSeconds(delay);
            if (_slots.All.Count(IsUncovered) > _maxHintedSlotsToPlay)
                continue;
            var player = Content.Emit(_fillGoalHintSlotEffectPlayer);
            player.SetGoals(_cashedFillGoals);
            player.Play();
            while (player is { IsDestroyed: false, IsKillInitedOnce: false } && !player.IsComplete())
                yield return null;
        }
    }

    private bool IsUncovered(Slot slot) =>
        !slot.IsImaginary && !slot.GetContent().Exists(content => _cashedFillGoals.Exists(goal => goal.Target?.shortName == content.shortName));
}
