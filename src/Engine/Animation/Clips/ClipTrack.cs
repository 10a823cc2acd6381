namespace Engine.Animation;

/// <summary>The keys of one property of one component below the animated object.</summary>
public sealed class ClipTrack
{
    /// <summary>The names down to the object, joined by "/"; empty for the animated object itself.</summary>
    public string Path { get; set; } = "";

    /// <summary>The component's class name and its property: "Transform.LocalPosition", "Image.Color"; "Active" switches the object.</summary>
    public string Member { get; set; } = "";

    public List<ClipKey> Keys { get; set; } = [];
}
