/*
 * Heard by the object losing selection, before the new one's ISelect.
 */
namespace Engine.UI;

public interface IDeselect
{
    void OnDeselect(UIEvent what);
}
