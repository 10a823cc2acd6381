/*
 * Stores no colour of its own: reading, repainting and saving go through the chip in the same
 * slot, while the idle hints play on the present layer's view. They are started as loops, which
 * StopHint stops; the double tap and move hints do nothing here.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A layered obstacle over a chip, whose colour it has.</summary>
public abstract class UskoBaseLayeredDestroyableColoredBlocker : UskoBaseLayeredDestroyableBlock, IOptionalColored, IColored, IHintTarget
{
    public bool IsColorEnabled => false;

    public ItemColor Color
    {
        // Unknown when there is no slot, no chip or a chip without colour; setting then does
        // nothing.
        get => ColoredChip?.Color ?? ItemColor.Unknown;
        set => ColoredChip?.Repaint(value);
    }

    public bool IsHinted { get; set; }

    private IColored? ColoredChip => ParentSlot.OrNone()?.Chip as IColored;

    public void Repaint(ItemColor color)
    {
        Color = SessionInfoModule.CurrentSessionInfo?.ColorChanger?.ChangeColor(color) ?? color;
        // The views get the colour read back from the chip, not the argument, which ColorChanger
        // may have replaced. Inactive ones are included so that layers not shown now match when
        // they appear.
        foreach (var view in SceneObject.GetComponentsInChildren<SetSpriteColor>(includeInactive: true))
            view.SetColor(Color);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.COLOR].ItemColor = Color;
        return data;
    }

    public void PlayHintIdle() => PlayIdleHint();

    public void PlayTutorialHintIdle() => PlayIdleHint();

    public void StopHint() => (CurrentView as ISkeletalStepView)?.Stop();

    public void PlayHintDoubleTap()
    {
    }

    public void PlayHintMove(Vector3 from, Vector3 to)
    {
    }

    public void PlayTutorialHintDoubleTap()
    {
    }

    public void PlayTutorialHintMove(Vector3 from, Vector3 to)
    {
    }

    private void PlayIdleHint()
    {
        if (Match3SceneSubmodule.IsBoosterSelected || IsLostLayerSeen)
            return;
        (CurrentView as ISkeletalStepView)?.OnViewLayerHintIdle(null, isLoop: true);
        EmitInSlot(CurrentView?.EffectHitTemplate);
    }
}
