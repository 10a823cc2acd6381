namespace Engine.UI;

/// <summary>Pressed on something that may be dragged; nothing moved yet.</summary>
public interface IDragPrepare
{
    void OnDragPrepare(PointerEvent what);
}
