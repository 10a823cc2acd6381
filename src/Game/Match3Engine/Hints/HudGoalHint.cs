/*
 * Reminds the player through the counters of a goal and not on the field, which is why it reports
 * the type TargetCounter. The goal is authored and the controller injected, which together with
 * the hint itself is all that RegisterHint asks for.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets the counters of a goal move, to remind the player of it.</summary>
public sealed class HudGoalHint : ILiveContent, IMatch3Hint
{
    [Inject] private HintController _hintController = null!;
    [Authored] private BaseLevelGoal _goal = null!;
    [Authored] private ISoundData? _hintSound = null;
    [Authored] private float _hintSoundDelay = 0;

    public HintType Type => HintType.TargetCounter;

    /// <summary>
    /// The callback is nullable, so a caller that doesn't care when the hint ends can pass null.
    /// </summary>
    public void PlayHint(BaseLevelGoal goal, Action? onPlayedCallback) => throw new NotImplementedException();

    public void StopAllHints() => throw new NotImplementedException();

    protected override void OnStart() => throw new NotImplementedException();

    protected override void OnSceneObjectDestroyed() => throw new NotImplementedException();
}
