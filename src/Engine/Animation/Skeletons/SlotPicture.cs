namespace Engine.Animation;

/// <summary>A picture as it is held by its bone; without a sprite the slot is empty.</summary>
public sealed class SlotPicture
{
    public string Name { get; set; } = "";

    /// <summary>Seen only while the figure wears this skin; without one, always.</summary>
    public string Skin { get; set; } = "";

    public Sprite? Sprite { get; set; }

    public Vector2 At { get; set; }

    public float Angle { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;
}
