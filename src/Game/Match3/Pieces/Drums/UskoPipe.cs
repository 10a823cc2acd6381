/*
 * A block that destroys itself when the goal it belongs to runs out. Each pipe listens to the
 * scene's event from Initialize to OnKill and checks for itself whether the goal is meant for it.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Bursts together with all others of its kind once their goal has enough knocks.</summary>
public sealed class UskoPipe : DestroyableMatch3Block
{
    /// <summary>In seconds. A view that can't be seen never tells that it has ended.</summary>
    private const float LongestEnd = 1;

    protected override int DestroyingContentLife => 1;

    public override void Initialize()
    {
        base.Initialize();
        Match3SceneSubmodule.OnAffectTargetGoalRealCountReachZero += OnAffectTargetGoalRealCountReachZero;
    }

    public override IEnumerator Destroying()
    {
        // Remembered so that Kill is skipped if Life has changed during the wait.
        var life = Life;
        var hasEnded = false;
        Layer = 0;
        OnChangeLayer(0);
        View.OnViewDestroy(() => hasEnded = true);
        var latestEnd = GameTime.Scaled.Now + LongestEnd;
        // Ends with the view's callback or after one second of scaled time: begun at 10.0, it
        // gives up at 11.0.
        while (!hasEnded && GameTime.Scaled.Now < latestEnd)
            yield return null;
        if (life == Life)
            Kill();
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnAffectTargetGoalRealCountReachZero -= OnAffectTargetGoalRealCountReachZero;
    }

    private void OnAffectTargetGoalRealCountReachZero(AffectTargetGoal affectTargetGoal)
    {
        // The event also reports other goals; only a knock goal that targets this pipe counts.
        if (affectTargetGoal is not AttemptHitTargetGoal || !affectTargetGoal.IsTargetContent(this))
            return;
        SoundModule.PlaySound(_destroyingSound);
        StartRoutine(StartDestroyingAfterDelay(GameTime.Scaled.Now));
    }
}
