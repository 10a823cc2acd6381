using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Animates a component each time the button is tapped. Both are those beside it where none is set.</summary>
public abstract class BaseOnTapAnimationComponent<T> : Component where T : Component
{
    [Authored] private T? _animatedObject = null;
    [Authored] private Button? _button = null;

    public T? AnimatedObject => _animatedObject;

    protected abstract void OnTapAnimation();

    protected override void OnWake()
    {
        _button ??= GetComponent<Button>();
        _animatedObject ??= GetComponent<T>();
        if (_button is not null)
            _button.Clicked += OnTapAnimation;
    }

    protected override void OnDestroy()
    {
        if (_button is not null)
            _button.Clicked -= OnTapAnimation;
    }
}
