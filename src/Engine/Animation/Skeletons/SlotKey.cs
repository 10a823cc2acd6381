namespace Engine.Animation;

/// <summary>From a moment on, a slot shows another picture, or the same in another colour.</summary>
public sealed class SlotKey
{
    public float At { get; set; }

    public string Picture { get; set; } = "";

    public Color Color { get; set; } = Color.White;
}
