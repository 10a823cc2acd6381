namespace Engine.UI;

/// <summary>Something dragged was let go over the object.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent what);
}
