namespace Engine.UI;

/// <summary>What an element asks for along one axis: negative where it has no opinion.</summary>
public readonly record struct LayoutSize(float Min = -1, float Preferred = -1, float Flexible = -1)
{
    public static readonly LayoutSize None = new(-1);
}
