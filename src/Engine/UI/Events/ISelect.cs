namespace Engine.UI;

public interface ISelect
{
    void OnSelect(UIEvent what);
}
