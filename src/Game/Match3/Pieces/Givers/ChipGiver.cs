/*
 * Models a block that counts hits down and throws chips each time the count runs out, without ever
 * being destroyed by them. ApplyHit lowers Layer through DecrementLayer, which refills it at zero
 * and calls the subclass's TryScatterChips, then ShowLostLayer updates the view. IsTurnedOn
 * governs all of this: Initialize sets it, and after TurnOff hits no longer count and the view's
 * layer changes, hints and first hit stage are skipped.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Never breaks. After so many hits it throws chips over the field, until the level has enough of them.</summary>
public abstract class ChipGiver : BaseBlock, INeedToBeSetup, ILayered, ITurnOffAble, IContentSpawner, ICanBeBlockedForUseHammer, IImmortalHitTarget
{
    [Authored] private int _hitsToSpread = 1;
    [Authored] private ScatterChipsParameters _scatterChipsParameters = new();
    [Authored] private ISoundData? _turnedOffPressSound = null;
    [Authored] private ISoundData? _turnOffSound = null;

    public bool IsTurnedOn { get; private set; }

    public bool NeedHit => IsTurnedOn;

    public override bool CanGetDamageByHits => IsTurnedOn;

    /// <summary>Hits until it throws.</summary>
    public int Layer { get; set; }

    public float ChangeLayerDuration => M3Settings.HitFirstStageDuration;

    public int DestroyLayerReward => 0;

    public BaseSlotContent? SpawnedContent => _scatterChipsParameters.SpawnedChip;

    public ScatterChipsParameters ScatterChipsParameters => _scatterChipsParameters;

    public override ISoundData? PressSound => IsTurnedOn ? base.PressSound : _turnedOffPressSound;

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;

    public override SlotContentSkeletalMultilayerTurnOffAbleView View =>
        field ??= SceneObject.RequireComponent<SlotContentSkeletalMultilayerTurnOffAbleView>();

    public override void Initialize()
    {
        Layer = _hitsToSpread;
        IsTurnedOn = true;
        base.Initialize();
    }

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // Level data may start the giver part of the way through its count. Without a layer
        // parameter it is one hit from throwing, whatever _hitsToSpread says.
        Layer = info.TryGetParameter(LevelItemAttributes.LAYER, out var layer) ? layer.Int : 1;
        View.OnSetupByContentInfo(this, slot, info);
        View.OnViewCreate(null);
    }

    public void OnSetup(Slot slot)
    {
        View.OnSetup(this, slot);
        View.OnViewCreate(null);
    }

    public int GetLayerCount() => _hitsToSpread;

    public bool IsBlockedForUseHammer(Slot slot) => !IsTurnedOn;

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // The current state is written over the base data, so a giver that is off or partly used
        // up is described as it stands.
        data[LevelItemAttributes.ACTIVE].Bool = IsTurnedOn;
        data[LevelItemAttributes.LAYER].Int = Layer;
        return data;
    }

    public void OnChangeLayer(int layer)
    {
        if (IsTurnedOn)
            View.OnChangeLayer(layer);
    }

    public void TurnOff()
    {
        // Cleared before listeners are told, so whoever reacts already sees a giver that takes no
        // hits. ParentSlot must be set at this point.
        IsTurnedOn = false;
        Match3SceneSubmodule.InvokeContentTurnOff(ParentSlot!, this);
        SoundModule.PlaySound(_turnOffSound);
        View.OnViewTurnOff();
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        if (IsTurnedOn)
        {
            SoundModule.PlaySound(_hintSound);
            View.OnViewGlitting(null);
            while (View.IsAnimationPlayed(AnimationType.OnGlittingAnimation))
                yield return null;
        }
        // Called when the giver is off as well, so a caller that waits for the hint is not left
        // hanging.
        onComplete?.Invoke();
    }

    /// <summary>
    /// Called when the count has run out, with Layer already refilled. It may turn this giver off
    /// before it returns.
    /// </summary>
    protected abstract void TryScatterChips();

    /// <summary>Once the last one of its layers is gone, a giver shows all of them again.</summary>
    protected virtual void ShowLostLayer(int lostLayer) => OnChangeLayer(Layer);

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        if (IsTurnedOn)
            base.PlayHitFirstStage(hit, slot);
    }

    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        // This method is not an iterator, so the layer drops at the call itself and not when the
        // returned routine is stepped. The hit then runs as an empty one whether or not it
        // counted.
        if (IsTurnedOn)
            DecrementLayer();
        return ApplyEmptyHit(hit, startHitTime);
    }

    private void DecrementLayer()
    {
        SoundModule.PlaySound(_layerDownSound);
        // Keeps the value from before the hit. With _hitsToSpread 3 the layers go 3, 2, 1 and back
        // to 3, and the third hit reports a lost layer of 1.
        var lostLayer = Layer--;
        if (Layer < 1)
        {
            Layer = _hitsToSpread;
            TryScatterChips();
        }
        // Comes after the throw, so if that turned the giver off, OnChangeLayer leaves the
        // turned-off view alone.
        ShowLostLayer(lostLayer);
    }
}
