/*
 * Tints an image when the counters of LoggerComponent have risen since its window was last
 * visible. OnUpdate polls the counters, stores them as seen while the window is open, and
 * otherwise compares against the stored ones. The pointer handlers only set _isPressed; OnUpdate
 * adds up the time and opens the console.
 */
using Engine.UI;

namespace Orvat.Framework.Logger.Console;

/// <summary>Turns yellow at new warnings and red at new errors. A long press opens the log console.</summary>
public sealed class ConsoleIndicator : Component, IPointerDown, IPointerUp, IPointerExit
{
    private static readonly Color ErrorColor = new(1, 0, 0);
    private static readonly Color WarningColor = new(1, 235 / 255f, 4 / 255f);

    [Authored] private LoggerComponent _loggerComponent = null!;
    [Authored] private float _openDelay = 1;
    [Authored] private Text _errorCounterView = null!;

    private Image _indicator = null!;
    private bool _isPressed;
    private float _pressedTime;
    private int _seenErrors;
    private int _seenWarnings;

    public void OnPointerDown(PointerEvent what) => _isPressed = true;

    public void OnPointerUp(PointerEvent what) => _isPressed = false;

    public void OnPointerExit(PointerEvent what) => _isPressed = false;

    protected override void OnWake() => _indicator = SceneObject.RequireComponent<Image>();

    protected override void OnUpdate()
    {
        // While showing is disabled the tint, the counter text and the press time stay as they
        // were.
        if (_loggerComponent.IsConsoleShowingDisabled)
            return;
        if (_loggerComponent.ErrorCounter > 0)
            _errorCounterView.Value = $"{_loggerComponent.ErrorCounter}";
        // An open console counts as read: with 3 errors seen, the image stays white until a fourth
        // arrives or a new warning comes.
        if (_loggerComponent.Visible)
        {
            (_seenErrors, _seenWarnings) = (_loggerComponent.ErrorCounter, _loggerComponent.WarningCounter);
            Tint(Color.White);
            return;
        }
        if (_isPressed && (_pressedTime += GameTime.Unscaled.Delta) > _openDelay)
        {
            (_isPressed, _pressedTime) = (false, 0);
            _loggerComponent.Show();
        }
        // Errors go first, so the image is red when both have risen. When neither has, the last
        // tint stays.
        if (_loggerComponent.ErrorCounter > _seenErrors)
            Tint(ErrorColor);
        else if (_loggerComponent.WarningCounter > _seenWarnings)
            Tint(WarningColor);
    }

    /// <summary>
    /// Takes over the image's present alpha, so only the hue changes.
    /// </summary>
    private void Tint(Color color) => _indicator.Color = color with { A = _indicator.Color.A };
}
