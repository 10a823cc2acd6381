namespace Engine.UI;

/// <summary>Enter was pressed while the object is selected.</summary>
public interface ISubmit
{
    void OnSubmit(UIEvent what);
}
