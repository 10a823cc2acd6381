using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>
/// A click on a button while touches reach nothing, such as while the camera still glides. Players see the button and not that it is deaf: so the click
/// counts as soon as touches do, if that is soon and the button is still there.
/// </summary>
internal sealed class EarlyClick(Predicate<SceneObject> isDeaf)
{
    private const double SecondsToWait = 1.5;

    /// <summary>So long after a click the same button is pressed out of impatience, most of all when the click was what made it deaf.</summary>
    private const double SecondsOfImpatience = 3;

    private (Button Button, Vector2 Place, double Time)? _press;
    private bool _isMissed;
    private SceneObject? _heard;
    private double _heardAt;

    public void Watch()
    {
        var pointer = Input.Pointer;
        if (pointer.WentDown)
        {
            _press = FindButton(pointer.Position) is { } button ? (button, pointer.Position, GameTime.Unscaled.Now) : null;
            _isMissed = false;
        }
        if (_press is { Button.IsDestroyed: true })
            _press = null;
        if (_press is not { } press || !(pointer.IsDown || pointer.WentUp))
            return;
        _isMissed |= isDeaf(press.Button.SceneObject);
        if (pointer.IsLost || Vector2.Distance(pointer.Position, press.Place) > EventSystem.Current?.DragThreshold)
            _press = null;
    }

    /// <summary>Where to click now, if anywhere.</summary>
    public Vector2? Take()
    {
        if (_press is not { Button.IsDestroyed: false } press || Input.Pointer.IsDown || (_isMissed && isDeaf(press.Button.SceneObject)))
            return null;
        _press = null;
        return _isMissed && GameTime.Unscaled.Now - press.Time < SecondsToWait && FindButton(press.Place) == press.Button ? press.Place : null;
    }

    /// <summary>What was clicked in the usual way needs no second click.</summary>
    public void Forget(SceneObject clicked)
    {
        _press = null;
        (_heard, _heardAt) = (clicked, GameTime.Unscaled.Now);
    }

    /// <summary>Where something is spent, only a click in full view counts.</summary>
    private Button? FindButton(Vector2 place)
    {
        var button = EventSystem.Raycast(place).Target?.GetComponentInParents<Button>();
        var isImpatient = button?.SceneObject == _heard && GameTime.Unscaled.Now - _heardAt < SecondsOfImpatience;
        return button is { IsInteractable: true } && button.GetComponent<IClickGuard>() is null && !isImpatient ? button : null;
    }
}
