namespace Engine.UI;

/// <summary>Also marks its object as one that takes drags.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent what);
}
