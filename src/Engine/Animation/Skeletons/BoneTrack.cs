namespace Engine.Animation;

/// <summary>How a bone differs from its rest over time.</summary>
public sealed class BoneTrack
{
    public string Bone { get; set; } = "";

    public List<BoneKey> Keys { get; set; } = [];
}
