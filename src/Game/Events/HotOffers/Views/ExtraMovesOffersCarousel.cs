using Engine.UI;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>A row without end: who drags it on comes back to where they began. Let go, it rests on the nearest slide.</summary>
public sealed class ExtraMovesOffersCarousel : Component, IDragBegin, IDrag, IDragEnd, IScroll
{
    [Authored] private RectTransform _content = null!;
    [Authored] private Button _previous = null!;
    [Authored] private Button _next = null!;

    /// <summary>From one slide to the next.</summary>
    [Authored] private float _step = 640;

    /// <summary>About the seconds until it rests.</summary>
    [Authored] private float _snapDuration = 0.25f;

    private readonly List<RectTransform> _slides = [];

    /// <summary>In slides; whole where one is in the middle.</summary>
    private float _position;
    private float _target;
    private float? _pointerBefore;

    public SceneObject Content => _content.SceneObject;

    private float Turn => _slides.Count;

    public void AddSlide(RectTransform slide)
    {
        _slides.Add(slide);
        Arrange();
    }

    public void OnDragBegin(PointerEvent what) => _pointerBefore = GetX(what.DragPosition);

    public void OnDrag(PointerEvent what)
    {
        if (_pointerBefore is not { } before)
            return;
        _position -= (GetX(what.Position) - before) / _step;
        _pointerBefore = GetX(what.Position);
        Arrange();
    }

    public void OnDragEnd(PointerEvent what)
    {
        _pointerBefore = null;
        _target = MathF.Round(_position);
    }

    public void OnScroll(PointerEvent what) => _target = MathF.Round(_target) + what.GetTurnedItems(_position != _target);

    protected override void OnWake()
    {
        _previous.Clicked += ShowPrevious;
        _next.Clicked += ShowNext;
    }

    /// <summary>Another window may come over it while it is held, and then nobody tells of the drag's end.</summary>
    protected override void OnDisable() => _pointerBefore = null;

    protected override void OnDestroy()
    {
        _previous.Clicked -= ShowPrevious;
        _next.Clicked -= ShowNext;
    }

    protected override void OnUpdate()
    {
        if (_pointerBefore is not null)
            return;
        // Slides lose their place when the screen is turned.
        var left = (_target - _position) * MathF.Exp(-5 * GameTime.Unscaled.Delta / _snapDuration);
        _position = Math.Abs(left) < 0.001f ? _target : _target - left;
        Arrange();
    }

    private void ShowPrevious() => _target = MathF.Round(_target) - 1;

    private void ShowNext() => _target = MathF.Round(_target) + 1;

    /// <summary>Each slide stands on that side on which it is nearer.</summary>
    private void Arrange()
    {
        foreach (var (place, slide) in _slides.Index())
        {
            var distance = place - _position;
            slide.AnchoredPosition = new Vector2((distance - MathF.Floor(distance / Turn + 0.5f) * Turn) * _step, 0);
        }
    }

    private float GetX(Vector2 point) => _content.ToLocal(SceneObject.GetComponentInParents<Canvas>()!.ScreenToWorld(point)).X;
}
