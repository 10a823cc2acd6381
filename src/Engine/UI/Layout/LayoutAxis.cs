namespace Engine.UI;

public enum LayoutAxis
{
    Horizontal,
    Vertical,
}
