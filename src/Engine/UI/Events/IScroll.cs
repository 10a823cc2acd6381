namespace Engine.UI;

/// <summary>The wheel was turned over the object.</summary>
public interface IScroll
{
    void OnScroll(PointerEvent what);
}
