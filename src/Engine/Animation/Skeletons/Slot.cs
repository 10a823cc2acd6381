namespace Engine.Animation;

/// <summary>A place on a bone that shows one of its pictures.</summary>
public sealed class Slot
{
    public string Name { get; set; } = "";

    public string Bone { get; set; } = "";

    /// <summary>The first one is shown at rest. Of those with the same name, each can belong to another skin.</summary>
    public List<SlotPicture> Pictures { get; set; } = [];

    public Color Color { get; set; } = Color.White;
}
