using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Has a view for each colour and shows that of its own.</summary>
public class ColoredSlotContentView : ChosenSlotContentView, IColoredView
{
    [Authored] private List<SlotColorToSlotContentView> _slotColorToViews = [];
    private bool _isShowed = true;

    public ItemColor Color { get; private set; }

    public IReadOnlyList<SlotColorToSlotContentView> SlotColorToViews => _slotColorToViews;

    /// <summary>While the view is hidden, the colour waits until it is shown again.</summary>
    public void SetColor(ItemColor itemColor)
    {
        Color = itemColor;
        if (_isShowed)
            ShowColor();
    }

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        SlotContent = slotContent;
        SetColor(info?.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor ?? ItemColor.Unknown);
        ChosenView?.OnSetupByContentInfo(slotContent, slot, info);
    }

    public override void OnViewKill()
    {
    }

    public override void ShowView()
    {
        if (!_isShowed)
        {
            _isShowed = true;
            ShowColor();
        }
        base.ShowView();
    }

    public override void HideView()
    {
        _isShowed = false;
        base.HideView();
    }

    private void ShowColor()
    {
        foreach (var entry in _slotColorToViews)
            entry.ContentView.SetActive(false);
        var view = _slotColorToViews.Find(entry => entry.Color == Color).ContentView;
        if (view is null)
        {
            Log.Error($"Trying to choose not existing color {Color} {SceneObject.Name}");
            return;
        }
        view.SetActive(true);
        ChosenView = view;
        view.OnViewCreate(null);
    }
}

/// <summary>The view for a colour.</summary>
public record struct SlotColorToSlotContentView(ItemColor Color, BaseSlotContentView ContentView);
