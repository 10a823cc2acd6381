namespace Engine.UI;

public interface IDragEnd
{
    void OnDragEnd(PointerEvent what);
}
