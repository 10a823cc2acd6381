namespace Engine.UI;

public enum FitMode
{
    Free,
    Min,
    Preferred,
}
