using Engine.Animation;
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets the scroll view beside it show an item at a certain place of its mask.</summary>
public sealed class ScrollRectEnsureVisible : Component, IScrollRectEnsureVisible
{
    [Authored] private bool _setHorizontal = false;
    [Authored] private bool _setVertical = false;

    /// <summary>What of the item lies at the same place of the mask: 0 is the middle, -0.5 the left or lower edge, 0.5 the other.</summary>
    [Authored] private float _horizontalOffset = 0;
    [Authored] private float _verticalOffset = 0;

    /// <summary>How the list moves; the last key's time is how long.</summary>
    [Authored] private Curve _attenuationCurve = Curve.Parse("0 0; 0.4 1");
    [Authored] private RectTransform? _maskTransform = null;

    private ScrollView _scrollRect = null!;
    private Vector2Tween? _dragTween;

    private RectTransform View => _scrollRect.Viewport.OrNone() ?? (RectTransform)Transform;

    public void PositionOnItem(RectTransform? target)
    {
        if (target.Exists())
            UpdateNormalizedPosition(GetNormalizedPosition(target));
    }

    public void MoveOnItem(RectTransform? current, RectTransform? target, Action<Vector2>? tweenFinishedAction = null, float delay = 0)
    {
        PositionOnItem(current);
        ScrollTo(target, tweenFinishedAction, delay);
    }

    public void MoveOnItem(Vector2 currentNormalizedPosition, RectTransform? target, Action<Vector2>? tweenFinishedAction = null, float delay = 0)
    {
        UpdateNormalizedPosition(currentNormalizedPosition);
        ScrollTo(target, tweenFinishedAction, delay);
    }

    public bool IsMovingPossible(RectTransform current, RectTransform target) => IsMovingPossible(GetNormalizedPosition(current), target);

    public bool IsMovingPossible(Vector2 currentNormalizedPosition, RectTransform target) =>
        Vector2.DistanceSquared(currentNormalizedPosition, GetNormalizedPosition(target)) >= 1e-10f;

    public void UpdateNormalizedPosition(Vector2 normalizedPosition)
    {
        if (_setHorizontal)
            _scrollRect.HorizontalNormalizedPosition = normalizedPosition.X;
        if (_setVertical)
            _scrollRect.VerticalNormalizedPosition = normalizedPosition.Y;
    }

    public IScrollRectEnsureVisible SetScrollParams(Vector2 offset)
    {
        if (offset.X is >= -0.5f and <= 0.5f)
            (_setHorizontal, _horizontalOffset) = (true, offset.X);
        if (offset.Y is >= -0.5f and <= 0.5f)
            (_setVertical, _verticalOffset) = (true, offset.Y);
        return this;
    }

    protected override void OnWake()
    {
        _scrollRect = SceneObject.RequireComponent<ScrollView>();
        if (_maskTransform.Exists())
            return;
        var mask = SceneObject.GetComponentInChildren<Mask>(includeInactive: true) as Component
            ?? SceneObject.GetComponentInChildren<RectMask>(includeInactive: true);
        if (mask is null)
            Log.Warning("Not found component 'Mask'");
        _maskTransform = mask?.Transform as RectTransform;
    }

    protected override void OnDestroy() => _dragTween?.Kill();

    private void ScrollTo(RectTransform? target, Action<Vector2>? tweenFinishedAction, float delay)
    {
        if (!target.Exists())
        {
            tweenFinishedAction?.Invoke(Vector2.Zero);
            return;
        }
        var goal = GetNormalizedPosition(target);
        _dragTween?.Kill();
        // What the player threw would go on against the scrolling.
        _scrollRect.StopMoving();
        _dragTween = new Vector2Tween(() => _scrollRect.NormalizedPosition, UpdateNormalizedPosition, goal, _attenuationCurve.LastTime)
        {
            Ease = Ease.Custom,
            EaseCurve = share => _attenuationCurve.At(share * _attenuationCurve.LastTime),
            Delay = delay,
        };
        _dragTween.Completed += () => tweenFinishedAction?.Invoke(goal);
        _dragTween.Play();
    }

    private Vector2 GetNormalizedPosition(RectTransform target)
    {
        var way = (_maskTransform.Exists() ? GetPoint(_maskTransform) : Vector2.Zero) - GetPoint(target);
        var hidden = _scrollRect.Content!.Size - View.Size;
        var position = _scrollRect.NormalizedPosition;
        return new Vector2(
            GetNormalized(position.X, _scrollRect.IsHorizontal ? way.X : 0, hidden.X),
            GetNormalized(position.Y, _scrollRect.IsVertical ? way.Y : 0, hidden.Y));
    }

    private float GetNormalized(float position, float way, float hidden)
    {
        // Content that is all in sight has no positions.
        if (hidden == 0)
            return 0;
        var normalized = position - way / hidden;
        return _scrollRect.Movement == ScrollMovement.Free ? normalized : Math.Clamp(normalized, 0, 1);
    }

    /// <summary>The point of a rectangle that is lined up, as the scroll view sees it.</summary>
    private Vector2 GetPoint(RectTransform rect)
    {
        var point = rect.Rect.Center + new Vector2(_horizontalOffset, _verticalOffset) * rect.Size;
        return ((RectTransform)Transform).ToLocal(rect.LocalToWorld(new Vector3(point, 0)));
    }
}
