using Engine.Animation;
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>
/// A row or column whose elements glide to their places when others come, go or grow. Only the first layout after it was
/// enabled is there at once.
/// </summary>
public sealed class AnimatedLayoutGroup : LinearLayoutGroup, IGuiLayoutGroup
{
    private readonly Dictionary<string, int> _order = [];
    private readonly List<RectTransform> _prevRectChildren = [];

    /// <summary>As seen, for the row itself may grow and move meanwhile.</summary>
    private readonly List<Vector3> _places = [];
    private readonly List<Vector2> _targets = [];
    private readonly List<RectMove> _moves = [];

    [Authored] private LayoutAxis _axis = LayoutAxis.Horizontal;

    /// <summary>Elements that left and came back, or were made anew, get their old place by their name. Off where somebody else orders them.</summary>
    [Authored] private bool _ordersByName = true;
    [Authored] private Curve _moveCurveX = Curve.EaseInOut;
    [Authored] private Curve _moveCurveY = Curve.EaseInOut;

    /// <summary>Seconds of an ordinary move.</summary>
    [Authored] private float _moveDelay = 1;

    [Authored] private bool _moveOnAdd = false;
    [Authored] private Moving _addMoving = Moving.Offset;
    [Authored] private Delay _addMovingDelay = Delay.DistanceBased;

    /// <summary>Only its sign counts: on which side of the row elements may come in.</summary>
    [Authored] private float _moveInOffset = 100;
    [Authored] private Curve _customAddMoveCurveX = Curve.EaseInOut;
    [Authored] private Curve _customAddMoveCurveY = Curve.EaseInOut;
    [Authored] private float _customAddMoveSpeed = 1;

    [Authored] private bool _customMoveForRemove = false;
    [Authored] private Moving _removeMoving = Moving.Offset;
    [Authored] private Delay _removeMovingDelay = Delay.DistanceBased;

    /// <summary>How far beside the row elements leave it, and may come in.</summary>
    [Authored] private float _moveOutOffset = 0;
    [Authored] private float _customRemoveMoveSpeed = 1;

    /// <summary>How far beside the column the next one stands, if it has a greatest length.</summary>
    [Authored] private float _nextColumn = 0;

    private float _maxLength = float.MaxValue;
    private bool _isOrderKnown;
    private bool _onEnableRebuild;
    private int _instantFrame = -1;
    private TweenGroup? _currentTween;

    /// <summary>Of a column. What finds no room in it goes on beside it.</summary>
    public float MaxLength
    {
        get => _maxLength;
        set => Change(ref _maxLength, value);
    }

    public bool IsGliding => _currentTween is { IsPlaying: true };

    private bool IsVertical => _axis == LayoutAxis.Vertical;

    /// <summary>Several passes of one frame count as one.</summary>
    private bool IsInstant => _onEnableRebuild || _instantFrame == GameTime.Frame;

    public void RebuildLayout()
    {
        _onEnableRebuild = true;
        RebuildNow();
    }

    public override void MeasureHorizontal()
    {
        _currentTween?.Kill();
        _prevRectChildren.Clear();
        _prevRectChildren.AddRange(RectChildren);
        base.MeasureHorizontal();
        _places.Clear();
        foreach (var child in RectChildren)
            _places.Add(child.Position);
        Measure(LayoutAxis.Horizontal, IsVertical);
    }

    public override void MeasureVertical() => Measure(LayoutAxis.Vertical, IsVertical);

    public override void PlaceHorizontal() => Place(LayoutAxis.Horizontal, IsVertical);

    public override void PlaceVertical()
    {
        Place(LayoutAxis.Vertical, IsVertical);
        if (IsVertical && _nextColumn != 0)
            BreakColumn();
        if (!IsInstant)
        {
            Glide();
            return;
        }
        if (_onEnableRebuild)
            _instantFrame = GameTime.Frame;
        _onEnableRebuild = false;
    }

    protected override void OnEnable()
    {
        if (!_isOrderKnown)
            RememberOrder();
        _onEnableRebuild = true;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        _onEnableRebuild = false;
        _currentTween?.Kill();
        base.OnDisable();
    }

    protected override void CollectChildren()
    {
        RectChildren.Clear();
        foreach (var child in SceneObject.Children)
        {
            if (!child.IsActive || child.Transform is not RectTransform rect)
                continue;
            var place = RectChildren.Count;
            while (_ordersByName && place > 0 && OrderOf(RectChildren[place - 1]) > OrderOf(rect))
                place--;
            RectChildren.Insert(place, rect);
        }
    }

    private void BreakColumn()
    {
        var (length, top, column) = (0f, 0f, 0);
        foreach (var child in RectChildren)
        {
            if (length > 0 && length + child.Size.Y > _maxLength)
                (length, top, column) = (0, top + length, column + 1);
            child.AnchoredPosition += new Vector2(column * _nextColumn, top);
            length += child.Size.Y + Spacing;
        }
    }

    private int OrderOf(RectTransform rect) => _order.GetValueOrDefault(rect.SceneObject.Name, int.MaxValue);

    private void RememberOrder()
    {
        _isOrderKnown = true;
        for (var i = 0; i < SceneObject.Children.Count; i++)
            if (SceneObject.Children[i] is { IsActive: true, Transform: RectTransform } child)
                _order.TryAdd(child.Name, i);
    }

    /// <summary>Puts the elements back to where they were, and lets them go to where the layout wants them.</summary>
    private void Glide()
    {
        _targets.Clear();
        _moves.Clear();
        for (var i = 0; i < RectChildren.Count; i++)
        {
            var child = RectChildren[i];
            var target = child.AnchoredPosition;
            _targets.Add(target);
            child.Position = _places[i];
            if (!RectMove.IsSame(child.AnchoredPosition, target))
                AddMove(child, target);
        }
        if (_customMoveForRemove && _moveOutOffset != 0)
            foreach (var child in _prevRectChildren)
                if (child.Exists() && child.SceneObject.Parent != SceneObject)
                    AddLeaving(child);
        if (_moves.Count == 0)
        {
            for (var i = 0; i < RectChildren.Count; i++)
                RectChildren[i].AnchoredPosition = _targets[i];
            return;
        }
        var glide = new TweenGroup { Target = this };
        foreach (var move in _moves)
            move.AddTo(glide);
        glide.Completed += RebuildLayout;
        _currentTween = glide;
        glide.Play();
    }

    private void AddMove(RectTransform child, Vector2 target)
    {
        var from = child.AnchoredPosition;
        if (!_moveOnAdd || _prevRectChildren.Contains(child))
        {
            _moves.Add(new RectMove(child, from, target, _moveDelay, _moveCurveX, _moveCurveY));
            return;
        }
        var (curveX, curveY) = (_customAddMoveCurveX, _customAddMoveCurveY);
        switch (_addMoving)
        {
            case Moving.DontMove:
                return;
            case Moving.Offset:
                from = IsVertical
                    ? new Vector2(LimitToEntry(from.X, target.X), target.Y)
                    : new Vector2(target.X, LimitToEntry(from.Y, target.Y));
                (curveX, curveY) = (_moveCurveX, _moveCurveY);
                break;
        }
        _moves.Add(new RectMove(child, from, target, GetSeconds(from, target, _addMovingDelay, _customAddMoveSpeed), curveX, curveY));
    }

    /// <summary>Elements come in from a band beside the row.</summary>
    private float LimitToEntry(float from, float target)
    {
        var (first, second) = _moveInOffset < 0 ? (target + _moveOutOffset, target) : (target, target + _moveOutOffset);
        return from < first ? first : Math.Min(from, second);
    }

    /// <summary>An element that was taken out of the row slides away from it, inside the rectangle around the row.</summary>
    private void AddLeaving(RectTransform child)
    {
        if (_removeMoving != Moving.Offset)
            return;
        var start = child.AnchoredPosition;
        var room = SceneObject.Parent?.GetComponentInParents<RectTransform>()?.Size ?? Vector2.Zero;
        var row = new Vector2(Rect.LocalPosition.X, Rect.LocalPosition.Y)
            - (child.AnchorMax - child.AnchorMin) * room - (child.AnchorMin - new Vector2(0.5f)) * room;
        var to = IsVertical ? start with { X = row.X + _moveOutOffset } : start with { Y = row.Y + _moveOutOffset };
        _moves.Add(new RectMove(child, start, to, GetSeconds(start, to, _removeMovingDelay, _customRemoveMoveSpeed), _moveCurveX, _moveCurveY));
    }

    private static float GetSeconds(Vector2 from, Vector2 to, Delay delay, float speed) =>
        delay == Delay.TimeBased ? speed : Vector2.Distance(from, to) / speed;
}
