/*
 * Emits an exploder for the whole field and holds falling, generation and the booster buttons
 * locked until it is killed. The exploder itself is the locker, so each sweep removes only what it
 * added. Lock and Unlock also work without a sweep, as a pair that must get the same locker.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Blasts over the whole field. Nothing falls, comes or is boosted while it is swept.</summary>
public sealed class FieldSweeper(Content content, GeneratorSystem generatorSystem, IMatch3SessionInfoModule sessionInfoModule)
{
    /// <summary>Waves with different sources both hurt what they reach.</summary>
    public void Sweep(
        BasePatternBombExploder exploderTemplate, Slot? from, ExplosionSettings settings, float firstStepDelay, float stepDelay, int damageSourceId)
    {
        var matchDate = sessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0;
        var exploder = content.Emit(exploderTemplate);
        // The locks and the OnKilled handler are in place before Explode, so an exploder that ends
        // at once still unlocks.
        Lock(exploder);
        exploder.OnKilled += OnKilled;
        exploder.Init(
            null, from, settings, new BlowPattern(), firstStepDelay, stepDelay, [], null, new HitInfo(matchDate, HitReason.Matching, from),
            new HitInfo(matchDate, HitReason.BombFieldExplosion, from, ignoreLastMatchDate: true, damageSourceId: damageSourceId),
            isChipDestroyingEffectBlocked: false, needInvokeDestroyingEvents: true);
        exploder.Explode();

        void OnKilled()
        {
            // The handler takes itself off, so one sweep unlocks once.
            exploder.OnKilled -= OnKilled;
            Unlock(exploder);
        }
    }

    public void Lock(ILiveContent locker)
    {
        // Without a session there is no rule, and only generation is locked.
        var rule = sessionInfoModule.CurrentSessionInfo?.rule;
        rule?.AddFallingLocker(locker);
        generatorSystem.AddGenerationLocker(locker);
        rule?.AddBoostersButtonsLocker(locker);
    }

    public void Unlock(ILiveContent locker)
    {
        var rule = sessionInfoModule.CurrentSessionInfo?.rule;
        rule?.RemoveFallingLocker(locker);
        generatorSystem.RemoveGenerationLocker(locker);
        rule?.RemoveBoostersButtonsLocker(locker);
    }
}
