namespace Engine.UI;

/// <summary>Escape was pressed while the object is selected.</summary>
public interface ICancel
{
    void OnCancel(UIEvent what);
}
