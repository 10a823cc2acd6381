namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The rectangle of the interface that the field has to fill.</summary>
public sealed class FieldArea : Component
{
    public static Vector2 position;
    public static Vector2 size;
    public static Vector2 screen_size;

    public static FieldArea? Main
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public void UpdateParameters() => throw new NotImplementedException();
}
