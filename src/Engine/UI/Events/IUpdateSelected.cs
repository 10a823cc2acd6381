namespace Engine.UI;

/// <summary>Told in every frame while the object is selected.</summary>
public interface IUpdateSelected
{
    void OnUpdateSelected(UIEvent what);
}
