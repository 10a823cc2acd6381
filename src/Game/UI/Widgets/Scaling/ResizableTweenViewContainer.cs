using Orvat.Framework.OrvatTween.Impl;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A view that opens to the width of its panel.</summary>
public sealed class ResizableTweenViewContainer : TweenViewAsync
{
    [Authored] private PanelResizeBasedOnText _panelResizeBasedOnText = null!;

    /// <summary>The animation whose end is the panel's size.</summary>
    [Authored] private TweenValueObjectContainer _valueObjectContainer = null!;

    private TweenVector3ToValueObject? _valueObject;

    public override void Initialize()
    {
        _valueObject = _valueObjectContainer.GetValueObject<TweenVector3ToValueObject>();
        _panelResizeBasedOnText.Initialize();
        base.Initialize();
    }

    public override ValueTask Show()
    {
        if (_valueObject is not null)
            _valueObject.To = new Vector3(_panelResizeBasedOnText.MainPanelSize, 0);
        _panelResizeBasedOnText.SetMainPanelSize();
        return base.Show();
    }
}
