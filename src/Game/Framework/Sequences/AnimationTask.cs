using System.Collections;
using Engine.Animation;

namespace Orvat.Framework.Core;

/// <summary>Plays one state of an animator, by its name or by the trigger that leads there, and waits for its end.</summary>
public sealed class AnimationTask(Animator animator, string command, bool isTrigger, Action? onStart = null, Action? onComplete = null)
    : ActionTask(onStart, onComplete)
{
    public override void Execute()
    {
        InvokeStart();
        animator.StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        if (isTrigger)
        {
            animator.SetTrigger(command);
            while (animator.IsTriggered(command))
                yield return null;
        }
        else
        {
            animator.Play(command);
            while (animator.State != command)
                yield return null;
        }
        yield return new WaitSeconds(animator.StateLength);
        InvokeComplete();
    }
}
