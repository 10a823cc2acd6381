/*
 * Takes hits on a belt cell by cell. A hit that starts claims a layer through ProcessedDamage, and
 * ApplyHit later takes that layer off and gives the claim back. Validity is judged by ContentLife,
 * the layers not yet claimed, so hits under way count before they land. When no cell has a layer
 * left, the belt as a whole is destroyed.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Each cell takes hits by itself.</summary>
public sealed partial class UskoConveyor
{
    /// <summary>An element on its way is out of reach, except for boomerangs, which have chosen it long before.</summary>
    public override bool IsHitValid(HitInfo hit, Slot slot) =>
        base.IsHitValid(hit, slot) && HasElementToHit(slot) && (!_isMoving || hit.Exploder is BoomerangExploder);

    protected override bool IsHitValidByCurrentHit(HitInfo hit) => true;

    protected override bool CanStartedHitBeContinued(Slot slot, bool isForceDestroyHit) => isForceDestroyHit || HasElementToHit(slot);

    /// <summary>
    /// Claims one layer. With 2 layers and one claim, ContentLife is 1 and another hit is valid;
    /// after a second claim it is 0, and IsHitValid refuses more.
    /// </summary>
    protected override void StartLayerDamageProcess(Slot slot)
    {
        base.StartLayerDamageProcess(slot);
        if (_partsBySlots.TryGetValue(slot, out var part))
            part.ProcessedDamage++;
    }

    protected override void PlayStartHitSound(Slot slot)
    {
        base.PlayStartHitSound(slot);
        if (HasElementToHit(slot))
            SoundModule.PlaySound(_layerDownSound);
    }

    /// <summary>
    /// The element that was hit plays its hit, and the others only flinch, unless they are in a hit
    /// animation of their own that this would break off.
    /// </summary>
    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        foreach (var part in Parts)
            if (part.ElementView.OrNone() is not { } view)
                continue;
            else if (part.Slot == slot)
                view.OnViewHit(M3Settings.HitFirstStageDuration, null);
            else if (!view.IsAnimationPlayed(AnimationType.OnHitAnimation))
                view.OnViewHitAffect(null);
    }

    /// <summary>
    /// Not an iterator itself, so the layer goes at the call, before the returned routine runs.
    /// That order matters, since the check for an empty belt must see the new layers to force the
    /// destruction with the last one.
    /// </summary>
    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        if (_partsBySlots.TryGetValue(slot, out var part) && part.Layer > 0)
            TakeLayerOff(part);
        return base.ApplyHit(hit, slot, startHitTime, isForceDestroyHit || Parts.All(other => other.Layer < 1));
    }

    protected override void OnBeforeDestroyingDelay()
    {
        base.OnBeforeDestroyingDelay();
        if (_preDestroyEffect is null)
            return;
        SoundModule.PlaySound(_preDestroySound);
        foreach (var slot in _occupiedSlots)
            Content.EmitEffectAndPlay(_preDestroyEffect, ParentSlot?.Transform, slot.Transform.Position);
    }

    private bool HasElementToHit(Slot slot) => _partsBySlots.TryGetValue(slot, out var part) && part.ContentLife > 0;

    private void TakeLayerOff(ConveyorPartData part)
    {
        // Layer and claim fall together, so ContentLife stays as it was when the hit began.
        part.Layer--;
        part.ProcessedDamage--;
        var view = part.ElementView;
        view?.OnChangeLayer(part.Layer);
        if (part.Layer > 0)
            return;
        _partsRemained--;
        // The view removes its own object when its animation is over.
        view?.OnViewDestroy(view.SceneObject.Destroy);
        // The belt may go on before the end is seen, and bring another element here.
        part.ElementView = null;
        // Sent once per element, at its last layer; UskoConveyorGoal counts by it.
        Match3SceneSubmodule.InvokeCustomSlotTargetContentReachZeroContentLifeInSlot(this, part.Slot);
    }
}
