namespace Engine.UI;

/// <summary>Told to the object that took the press, wherever the pointer is by then.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent what);
}
