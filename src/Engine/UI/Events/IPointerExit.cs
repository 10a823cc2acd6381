namespace Engine.UI;

/// <summary>The pointer left the object and all below it.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent what);
}
