/*
 * Ends a mix as soon as its Destroying routine is over, without waiting for both chips to die as
 * BaseChipMix does. Activate starts ProcessDestroying directly, which locks gravity, plays the
 * effect, runs the subclass's routine and kills the mix; the locks are given back in OnKill.
 */
using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>A mix that plays its effect and ends with its own routine.</summary>
public abstract class ChipExplosionMix : BaseChipMix
{
    public override void Activate() => StartRoutine(ProcessDestroying());

    protected override IEnumerator ProcessDestroying()
    {
        SetGravityLocked(true);
        PlayMixEffect();
        yield return RunDestroying();
        Kill();
    }

    protected override void SetGravityLocked(bool isLocked)
    {
        base.SetGravityLocked(isLocked);
        if (isLocked)
            ExplodedSlot.OrNone()?.AddGravityLocker(this);
        else
            ExplodedSlot.OrNone()?.RemoveGravityLocker(this);
    }

    private void PlayMixEffect()
    {
        if (mixEffect.OrNone() is not { } template)
            return;
        var effect = Content.Emit(template);
        // Takes the place of the mix but keeps the depth of the template.
        effect.Transform.Position = Transform.Position with { Z = template.Transform.Position.Z };
        OnCreateDestroyingEffect(effect);
        effect.Play();
    }
}
