namespace Engine.UI;

public interface IPointerDown
{
    void OnPointerDown(PointerEvent what);
}
