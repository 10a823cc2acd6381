namespace Engine.Animation;

public sealed class SkeletalAnimation
{
    public string Name { get; set; } = "";

    /// <summary>Seconds of one loop.</summary>
    public float Length { get; set; } = 1;

    public List<BoneTrack> Bones { get; set; } = [];

    public List<SlotTrack> Slots { get; set; } = [];
}
