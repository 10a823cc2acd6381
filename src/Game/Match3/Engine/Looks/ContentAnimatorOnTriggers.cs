using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Plays each state by a trigger of a state machine.</summary>
public sealed class ContentAnimatorOnTriggers : BaseContentAnimator
{
    public const string START_STATE_NAME = "Start";

    private Animator? _animator;

    public override void Play(string stateName)
    {
        if (_animator is null)
            return;
        _animator.Enabled = true;
        _animator.SetTrigger(stateName);
    }

    public bool IsPlaying() => _animator.Exists() && _animator.State != START_STATE_NAME;

    public override bool IsPlaying(string stateName) => _animator.Exists() && _animator.State == stateName;

    public override RoutineWait PlayAndWait(string stateName)
    {
        Play(stateName);
        return new WaitWhile(() => IsPlaying(stateName));
    }

    public override RoutineWait WaitForPlaying() => new WaitWhile(IsPlaying);

    public override void ResetAnimatorParameters()
    {
        _animator?.ResetAll();
        _animator?.Play(START_STATE_NAME);
    }

    protected override void OnWake() => _animator = GetComponent<Animator>();
}
