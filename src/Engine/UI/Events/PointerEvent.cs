namespace Engine.UI;

/// <summary>What a pointer does and what it has to do with. One lives for as long as its finger or mouse button.</summary>
public class PointerEvent(int pointerId) : UIEvent
{
    public int PointerId { get; } = pointerId;

    public MouseButton Button { get; set; }

    /// <summary>In pixels of the screen, with y upwards.</summary>
    public Vector2 Position { get; set; }

    /// <summary>How far the pointer moved in this frame.</summary>
    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>Where on its way the press became a drag. A quick hand is much further by the end of that frame.</summary>
    public Vector2 DragPosition { get; set; }

    /// <summary>Notches of the wheel.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>What lies under the pointer now.</summary>
    public RaycastHit Hit { get; set; }

    public RaycastHit PressHit { get; set; }

    /// <summary>The innermost object that was told that the pointer came over it.</summary>
    public SceneObject? Hovered { get; set; }

    /// <summary>The object that took the press, or would take the click.</summary>
    public SceneObject? Pressed { get; set; }

    public SceneObject? LastPressed { get; set; }

    /// <summary>The object that gets the drag events of this press.</summary>
    public SceneObject? DragTarget { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>False once the press became something else than a click.</summary>
    public bool CanClick { get; set; }

    /// <summary>Whether a drag begins only after <see cref="EventSystem.DragThreshold"/>.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    public int ClickCount { get; set; }

    public double ClickTime { get; set; }

    /// <summary>
    /// By how many items the wheel turns a row of them. Each notch counts; a touchpad turns by many small parts, of which those that come
    /// while the row is on its way mean the same item.
    /// </summary>
    public int GetTurnedItems(bool isOnTheWay)
    {
        var turned = Math.Abs(Scroll.X) > Math.Abs(Scroll.Y) ? -Scroll.X : -Scroll.Y;
        return Math.Abs(turned) >= 1 ? (int)turned : isOnTheWay ? 0 : Math.Sign(turned);
    }
}
