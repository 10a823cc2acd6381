namespace Engine.UI;

/// <summary>A finger or the left button pressed and released the same object, without a drag between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent what);
}
