namespace Engine.Animation;

/// <summary>A figure of bones and pictures, and how it moves. Lengths are reference pixels, angles degrees.</summary>
public sealed class SkeletonData : DataAsset
{
    /// <summary>Parents stand before their children.</summary>
    public List<Bone> Bones { get; set; } = [];

    /// <summary>In the order in which they are drawn.</summary>
    public List<Slot> Slots { get; set; } = [];

    public List<SkeletalAnimation> Animations { get; set; } = [];

    public SkeletalAnimation? Find(string animation)
    {
        foreach (var known in Animations)
            if (known.Name == animation)
                return known;
        return null;
    }
}
