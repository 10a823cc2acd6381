using Engine.UI;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Moves a bubble out from below the HUD, as long as its place in the world is on the screen. Its tail, if it has one, still points there.</summary>
public sealed class BubbleBesideHud : Component
{
    private const float ShiftsInSecond = 12;

    [Authored] private RectTransform _body = null!;
    [Authored] private RectTransform? _tail = null;

    /// <summary>So far from the middle the tail can stand.</summary>
    [Authored] private float _tailReach = 24;

    private Hud? _hud;
    private Vector2 _bodyPlace;
    private Vector2 _tailPlace;
    private Vector2? _shift;

    /// <summary>So far it is seen from its place.</summary>
    public Vector2 Shift => _shift ?? Vector2.Zero;

    protected override void OnWake() => (_bodyPlace, _tailPlace) = (_body.AnchoredPosition, _tail?.AnchoredPosition ?? default);

    protected override void OnLateUpdate()
    {
        // Some float there before the scene is open.
        if (!_hud.Exists())
            _hud = Scenes.Active.Find<Hud>();
        if (_hud is null || SceneObject.GetComponentInParents<Canvas>()?.RootCanvas.Transform is not RectTransform canvas)
            return;
        var bubble = (RectTransform)Transform;
        var anchor = bubble.AnchoredPosition / canvas.Size + new Vector2(0.5f);
        // Not its own rectangle in the world: it grows while it comes.
        var place = new Rect(anchor - bubble.Pivot * bubble.Size / canvas.Size, bubble.Size / canvas.Size);
        var target = new Rect(0, 0, 1, 1).Contains(anchor) ? _hud.FindWayOut(place) * canvas.Size : Vector2.Zero;
        var shift = _shift is { } last ? Vector2.Lerp(last, target, Math.Min(1, ShiftsInSecond * GameTime.Delta)) : target;
        if (shift == _shift)
            return;
        _shift = shift;
        _body.AnchoredPosition = _bodyPlace + shift;
        _tail?.AnchoredPosition = _tailPlace - new Vector2(Math.Clamp(shift.X, -_tailReach, _tailReach), 0);
    }
}
