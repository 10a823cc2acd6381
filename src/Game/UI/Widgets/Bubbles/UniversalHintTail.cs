namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>The tail of a speech bubble, on the side where the speaker is.</summary>
public sealed class UniversalHintTail : Component
{
    [Authored] private RectTransform _view = null!;

    /// <summary>Copies the tail's place, for what must not be moved with it.</summary>
    [Authored] private RectTransform? _unmovedTailView = null;
    [Authored] private List<DirectionPivot> _directions = [];
    [Authored] private UniversalHintTailDirection _defaultDirection = UniversalHintTailDirection.Down;

    public void SetDirection(UniversalHintTailDirection direction)
    {
        foreach (var entry in _directions)
        {
            entry.Tail.SetActive(entry.Direction == direction);
            if (entry.Direction != direction)
                continue;
            _view.Pivot = entry.Pivot;
            _view.AnchoredPosition = Vector2.Zero;
        }
        if (_unmovedTailView is null)
            return;
        _unmovedTailView.Pivot = _view.Pivot;
        _unmovedTailView.SizeDelta = _view.SizeDelta;
        _unmovedTailView.AnchoredPosition = Vector2.Zero;
    }

    protected override void OnWake() => SetDirection(_defaultDirection);
}

public enum UniversalHintTailDirection
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
}

/// <summary>The tail that points in a direction, and the point of the bubble at which it stands.</summary>
public sealed class DirectionPivot
{
    public UniversalHintTailDirection Direction { get; set; }

    public SceneObject Tail { get; set; } = null!;

    public Vector2 Pivot { get; set; }
}
