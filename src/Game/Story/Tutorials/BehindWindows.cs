using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>
/// Fades away while a window is open that came later, or a bubble that the player has asked for, and lets fingers through. For what a lesson shows without keeping
/// the player from opening one.
/// </summary>
public sealed class BehindWindows : FrameworkBehaviour<IInput>, ICanvasLook, IRaycastFilter
{
    private const float FadeSeconds = 0.15f;

    [Inject] private IInput _input = null!;

    /// <summary>The window that the lesson is about.</summary>
    private IFocused? _own;
    private float _alpha = 1;

    private bool IsCovered => _input.Focused.CurrentValue is BubbleHint || (_input.Focused.CurrentValue is GuiFocus window && window != _own);

    void ICanvasLook.Apply(ref CanvasLook look) => look.Tint = look.Tint.WithAlpha(look.Tint.A * _alpha);

    bool IRaycastFilter.AcceptsTouch(Vector3 point) => !IsCovered;

    protected override void OnEnable() => (_own, _alpha) = (_input.Focused.CurrentValue, 1);

    protected override void OnUpdate()
    {
        var step = GameTime.Unscaled.Delta / FadeSeconds;
        _alpha = Math.Clamp(_alpha + (IsCovered ? -step : step), 0, 1);
    }
}
