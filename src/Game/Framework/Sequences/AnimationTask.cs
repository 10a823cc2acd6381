using Engine.Animation;

namespace Orvat.Framework.Core;

/// <summary>Plays one state of an animator, by its name or by the trigger that leads there, and is complete with it. Where the animator goes off meanwhile, nobody waits for it.</summary>
public sealed class AnimationTask(Animator animator, string command, bool isTrigger, Action? onStart = null, Action? onComplete = null)
    : ActionTask(onStart, onComplete)
{
    public override void Execute()
    {
        InvokeStart();
        Play().Forget();
    }

    private async ValueTask Play()
    {
        if (isTrigger)
            animator.SetTrigger(command);
        else
            animator.Play(command);
        await Wait.Until(() => !animator.IsRunning || (isTrigger ? !animator.IsTriggered(command) : animator.State == command));
        if (animator.IsRunning)
            await Wait.Seconds(animator.StateLength);
        InvokeComplete();
    }
}
