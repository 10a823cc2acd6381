namespace Engine.Animation;

/// <summary>How the bones and pictures of a figure move. One of its own file serves all figures that have those bones.</summary>
public sealed class SkeletalAnimation : DataAsset
{
    private string _name = "";

    /// <summary>That of its file, unless it says otherwise.</summary>
    public string Name
    {
        get => _name.Length > 0 ? _name : _name = Assets.NameOf(Id);
        set => _name = value;
    }

    /// <summary>Seconds of one loop.</summary>
    public float Length { get; set; } = 1;

    public List<BoneTrack> Bones { get; set; } = [];

    public List<SlotTrack> Slots { get; set; } = [];

    /// <summary>What others may want to know of, such as when the feet touch the ground.</summary>
    public List<AnimationMoment> Moments { get; set; } = [];
}

/// <summary>A moment of an animation that has a name.</summary>
public sealed record AnimationMoment
{
    public string Name { get; init; } = "";

    /// <summary>Seconds from the beginning of a loop.</summary>
    public float At { get; init; }
}
