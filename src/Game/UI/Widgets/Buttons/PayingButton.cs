using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>
/// Beside a button that spends something. Whoever goes on pressing or swiping as before its window came means something else: the button answers to a
/// tap that comes half a second after the last press, and after the window began to come.
/// </summary>
public sealed class PayingButton : Component, IClickGuard, IPointerDown
{
    private const double SecondsOfCalm = 0.5;

    private IViewStateHolder? _view;
    private double _lastUnrest;
    private bool _wasPressedInCalm;

    private bool IsCalm => GameTime.Unscaled.Now - _lastUnrest >= SecondsOfCalm;

    public bool Accepts(UIEvent what) => what is PointerEvent tap
        ? _wasPressedInCalm && Vector2.Distance(tap.PressPosition, tap.Position) <= EventSystem.Current?.DragThreshold
        : IsCalm;

    public void OnPointerDown(PointerEvent what) => _wasPressedInCalm = IsCalm;

    protected override void OnEnable()
    {
        _view = SceneObject.GetComponentInParents<IViewStateHolder>();
        _lastUnrest = GameTime.Unscaled.Now;
    }

    // Events come before updates, so a press still finds the calm before it.
    protected override void OnUpdate()
    {
        if (_view is { State.CurrentValue: ViewState.Invisible or ViewState.Hiding } || Engine.Input.AxisWentDown("Submit") || IsAnyPressed())
            _lastUnrest = GameTime.Unscaled.Now;
    }

    private static bool IsAnyPressed()
    {
        foreach (var pointer in Engine.Input.Pointers)
            if (pointer.WentDown)
                return true;
        return false;
    }
}
