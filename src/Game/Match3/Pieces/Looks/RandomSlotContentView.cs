using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Draws one of its views each time the content comes to the field, so that neighbours differ.</summary>
public sealed class RandomSlotContentView : ChosenSlotContentView, IColoredView
{
    [Authored] private List<BaseSlotContentView> _viewVariants = [];

    public void SetColor(ItemColor color) => (ChosenView as IColoredView)?.SetColor(color);

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        SlotContent = slotContent;
        Choose().OnSetupByContentInfo(slotContent, slot, info);
    }

    /// <summary>What comes into play later keeps the look that it had.</summary>
    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        SlotContent = slotContent;
        (ChosenView ?? Choose()).OnSetup(slotContent, slot);
    }

    private BaseSlotContentView Choose()
    {
        ChosenView = _viewVariants[Randomness.Looks.Next(_viewVariants.Count)];
        foreach (var view in _viewVariants)
            view.SetActive(view == ChosenView);
        return ChosenView;
    }
}
