using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Turns a tap on a building into a call. Whoever keeps the finger on it for a second looks at it and means no tap.</summary>
public class SlotTapHandler : Component, IDataConsumer, IPointerDown, IPointerUp, IPointerClick
{
    private const float HoldSeconds = 1;

    private Action? _onClick;
    private double? _pressedAt;
    private bool _wasHeld;

    public void SetData(IDataProvider? dataProvider) => SetData(dataProvider?.GetData<Action>());

    public void SetData(Action? onClick) => _onClick = onClick;

    public void OnPointerDown(PointerEvent what)
    {
        _wasHeld = false;
        _pressedAt = GameTime.Scaled.Now;
    }

    public void OnPointerUp(PointerEvent what)
    {
        if (GameTime.Scaled.Now - _pressedAt > HoldSeconds)
        {
            OnHold();
            _wasHeld = true;
        }
        _pressedAt = null;
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (!_wasHeld)
            OnClick();
    }

    protected virtual void OnHold()
    {
    }

    protected virtual void OnClick() => _onClick?.Invoke();
}
