/*
 * Keeps a box's colour, the colour of its view and its destroy effect in step. The Color setter is
 * the one path for all three, and both Repaint and OnSetupByContentInfo go through it. Setup reads
 * the colour from the level's data, and GetSlotContentData writes it back under the same
 * attribute.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A box of one colour, which one hit opens.</summary>
public sealed class UskoColoredBox : BaseBlock, IColored, INeedToBeSetup, IDestroyable
{
    [Authored] private int _destroyReward = 0;
    private ItemColor _color = ItemColor.Unknown;

    public override ColoredSlotContentView View => field ??= SceneObject.RequireComponent<ColoredSlotContentView>();

    public ItemColor Color
    {
        get => _color;
        set
        {
            _color = value;
            View.SetColor(value);
            // The effect is read after the view has its new colour, so an effect that depends on
            // the colour fits it.
            OverrideDestroyingEffect(View.DestroyEffect);
        }
    }

    public int DestroyReward => _destroyReward;

    public bool IsMarkedForDestroy { get; set; }

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => true;

    public void Repaint(ItemColor color) => Color = color;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // Data without a colour gives Unknown, which still goes through the setter, so the view
        // and the effect are set in that case too.
        Color = info.TryGetParameter(LevelItemAttributes.COLOR, out var color) ? color.ItemColor : ItemColor.Unknown;
        View.OnSetupByContentInfo(this, slot, info);
    }

    public void OnSetup(Slot slot)
    {
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        return View.Glitter(onComplete);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.COLOR].ItemColor = _color;
        return data;
    }

    /// <summary>The view's animation goes on by itself.</summary>
    public IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        View.OnViewDestroy(null);
        yield break;
    }
}
