using Engine.UI;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Shows a scroll bar only while its list moves.</summary>
public sealed class ScrollBarVisibilityByDragComponent : Component
{
    [Authored] private CanvasGroup _scrollBarCanvasGroup = null!;
    [Authored] private float _scrollBarVisibilityMinimumSpeed = 0.01f;

    private ScrollView _scrollView = null!;
    private DragHandlerComponent _dragHandlerComponent = null!;
    private bool _isDragging;

    protected override void OnWake()
    {
        _scrollBarCanvasGroup.Alpha = 0;
        _scrollView = SceneObject.RequireComponent<ScrollView>();
        _dragHandlerComponent = SceneObject.RequireComponent<DragHandlerComponent>();
        _dragHandlerComponent.OnBeginDragEvent += OnBeginDrag;
        _dragHandlerComponent.OnEndDragEvent += OnEndDrag;
    }

    protected override void OnUpdate() =>
        _scrollBarCanvasGroup.Alpha = _isDragging || MathF.Abs(_scrollView.Velocity.Y) > _scrollBarVisibilityMinimumSpeed ? 1 : 0;

    protected override void OnDestroy()
    {
        _dragHandlerComponent.OnBeginDragEvent -= OnBeginDrag;
        _dragHandlerComponent.OnEndDragEvent -= OnEndDrag;
    }

    private void OnBeginDrag(PointerEvent what) => _isDragging = true;

    private void OnEndDrag(PointerEvent what) => _isDragging = false;
}
