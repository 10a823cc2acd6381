using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Lets a strip come to rest with one of its items in the middle: after a drag, a turn of the wheel and a click. It sits on the strip's view.</summary>
public sealed class CenteringScroll : Component, IDragBegin, IScroll, IPointerClick
{
    /// <summary>In reference pixels.</summary>
    private const float Arrived = 1;

    [Inject] private ISound _sound = null!;

    [Authored] private ScrollView _scroll = null!;

    /// <summary>Plays when another item comes to the middle.</summary>
    [Authored] private ISoundData? _changeSound = null;

    /// <summary>The share of the way that is covered in a second, by e.</summary>
    [Authored] private float _speed = 8;

    /// <summary>Slower than this, in reference pixels a second, a thrown strip is caught.</summary>
    [Authored] private float _catchSpeed = 300;

    /// <summary>Whoever stands at the edge is so much smaller than who stands in the middle.</summary>
    [Authored] private float _scaleCoef = 0;

    private RectTransform? _target;
    private SceneObject? _rested;

    /// <summary>Another item came nearest to the middle.</summary>
    public event Action<SceneObject>? Changed;

    /// <summary>An item has come to rest in the middle.</summary>
    public event Action<SceneObject>? Rested;

    public SceneObject? Current { get; private set; }

    public bool IsMoving => _target.Exists();

    private RectTransform View => _scroll.Viewport.OrNone() ?? (RectTransform)_scroll.Transform;

    private RectTransform Content => _scroll.Content!;

    public void ShowAtOnce(SceneObject item)
    {
        // New items have no places before the layouts ran.
        Canvas.UpdateAll();
        _target = null;
        _scroll.StopMoving();
        Content.AnchoredPosition += GetWay((RectTransform)item.Transform);
        SetCurrent(item);
    }

    public void MoveTo(SceneObject item) => _target = (RectTransform)item.Transform;

    public void OnDragBegin(PointerEvent what) => _target = null;

    public void OnScroll(PointerEvent what)
    {
        var items = Content.SceneObject.Children;
        var steps = what.GetTurnedItems(IsMoving);
        if (steps != 0 && (_target.OrNone()?.SceneObject ?? Current) is { } aimed)
            MoveTo(items[Math.Clamp(aimed.SiblingIndex + steps, 0, items.Count - 1)]);
    }

    public void OnPointerClick(PointerEvent what)
    {
        // A drag that ends over the strip is no click on whoever lies there by then.
        if (what.IsDragging)
            return;
        foreach (var item in Content.SceneObject.Children)
            if (((RectTransform)item.Transform).Contains(what.Hit.WorldPoint))
                MoveTo(item);
    }

    protected override void OnUpdate()
    {
        if (_scaleCoef > 0)
            ScaleByDistance();
        if (FindNearest() is not { } nearest)
            return;
        if (nearest != Current)
            SetCurrent(nearest);
        if (_scroll.IsDragging || (!IsMoving && _scroll.Velocity.Length() > _catchSpeed))
            return;
        var target = _target.OrNone() ?? (RectTransform)nearest.Transform;
        var way = GetWay(target);
        _scroll.StopMoving();
        if (way.Length() > Arrived)
            Content.AnchoredPosition += way * (1 - MathF.Exp(-_speed * GameTime.Unscaled.Delta));
        else
            Rest(nearest);
    }

    private void Rest(SceneObject item)
    {
        _target = null;
        if (item == _rested)
            return;
        _rested = item;
        Rested?.Invoke(item);
    }

    private void ScaleByDistance()
    {
        var reach = (_scroll.IsHorizontal ? View.Size.X : View.Size.Y) / 2;
        foreach (var item in Content.SceneObject.Children)
        {
            var distance = Math.Min(GetWay((RectTransform)item.Transform).Length() / reach, 1);
            item.Transform.LocalScale = new Vector3(1 - _scaleCoef * distance * distance * (3 - 2 * distance));
        }
    }

    /// <summary>Asked in each frame, so it makes nothing.</summary>
    private SceneObject? FindNearest()
    {
        SceneObject? nearest = null;
        var shortest = float.PositiveInfinity;
        for (var i = 0; i < Content.SceneObject.Children.Count; i++)
        {
            var item = Content.SceneObject.Children[i];
            var way = GetWay((RectTransform)item.Transform).Length();
            if (way < shortest)
                (nearest, shortest) = (item, way);
        }
        return nearest;
    }

    private Vector2 GetWay(RectTransform item)
    {
        var way = View.Rect.Center - View.ToLocal(item.LocalToWorld(new Vector3(item.Rect.Center, 0)));
        return new Vector2(_scroll.IsHorizontal ? way.X : 0, _scroll.IsVertical ? way.Y : 0);
    }

    private void SetCurrent(SceneObject item)
    {
        if (Current is not null)
            _sound.PlaySound(_changeSound);
        Current = item;
        Changed?.Invoke(item);
    }
}
