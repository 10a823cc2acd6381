/*
 * Offers the same calls as the clip-based animator but works through triggers, so callers holding
 * a BaseContentAnimator can use either.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Plays each state by a trigger of a state machine.</summary>
public sealed class ContentAnimatorOnTriggers : BaseContentAnimator
{
    public override void Play(string stateName) => throw new NotImplementedException();

    public bool IsPlaying() => throw new NotImplementedException();

    public override bool IsPlaying(string stateName) => throw new NotImplementedException();

    public override RoutineWait PlayAndWait(string stateName) => throw new NotImplementedException();

    /// <summary>
    /// Passes the check itself, not its result, so it is asked anew while waiting and covers any
    /// state.
    /// </summary>
    public override RoutineWait WaitForPlaying() => new WaitWhile(IsPlaying);

    public override void ResetAnimatorParameters() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();
}
