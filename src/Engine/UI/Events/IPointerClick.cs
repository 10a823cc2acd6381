namespace Engine.UI;

/// <summary>Pressed and released on the same object, without a drag between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent what);
}
