namespace Engine.UI;

public interface IDragBegin
{
    void OnDragBegin(PointerEvent what);
}
