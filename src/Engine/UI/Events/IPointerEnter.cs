namespace Engine.UI;

/// <summary>The pointer came over the object or something below it.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent what);
}
