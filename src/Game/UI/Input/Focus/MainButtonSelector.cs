using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>
/// Selects the main button of the window that has the focus, or of the scene where there is none, so that Enter reaches it. A window that has several
/// has none. Keys that were meant for something else do nothing in a window that has only just come; whoever still presses them after a while means it.
/// </summary>
public sealed class MainButtonSelector : FrameworkBehaviour<InputModule>
{
    private const float SecondsOfRest = 0.5f;
    private const float SecondsOfDoubt = 2;

    [Inject] private InputModule _module = null!;

    private SceneObject? _window;

    /// <summary>Since when there has been something that the keys could mean.</summary>
    private double _isThereSince;
    private double _restsSince;

    protected override void OnUpdate()
    {
        if (EventSystem.Current is not { } events)
            return;
        var now = GameTime.Unscaled.Now;
        var window = _module.Focused.CurrentValue?.FocusObject.OrNone();
        if (window != _window)
        {
            _window = window;
            _isThereSince = _restsSince = now;
            // What was pressed before lies behind the window now.
            if (window is not null && events.Selected is { } selected && !selected.IsAtOrBelow(window))
                events.Selected = null;
        }
        // Without a window the camera may have the focus.
        var view = window?.GetComponent<IViewStateHolder>();
        if (view is { State.CurrentValue: not ViewState.Visible })
            _isThereSince = _restsSince = now;
        else if (Input.AxisWentDown("Submit") && now - _isThereSince < SecondsOfDoubt)
            _restsSince = now;
        if (events.Selected is { IsActive: true })
        {
            _isThereSince = now;
            return;
        }
        // Where nobody can say what is wanted, such as among answers, the arrow keys begin with the first. A field would keep them.
        if (window is not null && (Input.AxisWentDown("Horizontal") || Input.AxisWentDown("Vertical")))
            window.GetComponentsInChildren<Control>().Find(static control => control is { IsInReach: true } and not TextField)?.Select();
        if (now - _restsSince < SecondsOfRest)
            return;
        // Looking again now and then is enough, for a button that could not be pressed before.
        _restsSince = now;
        if (MainButton.FindOnly(view is null ? null : window) is { } main)
            main.Select();
        else
            _isThereSince = now;
    }
}
