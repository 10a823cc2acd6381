/*
 * Keeps the object at the place and turn of a named bone. OnEnable finds the skeleton and copies
 * once; OnLateUpdate copies again only after Version has changed.
 */
namespace Engine.Animation;

/// <summary>Holds its object to a bone of the figure above it: what lies below is carried along.</summary>
public sealed class BoneSocket : Component
{
    private const float UnitsPerPixel = 0.01f;

    private Skeleton? _skeleton;
    private int _version = -1;

    [Authored]
    public string Bone { get; set; } = "";

    protected override void OnEnable()
    {
        _skeleton = SceneObject.GetComponentInParents<SkeletonRenderer>()?.Skeleton;
        // A skeleton's Version is at least 1 once built, so -1 forces the first copy.
        _version = -1;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (_skeleton is null || _skeleton.Version == _version)
            return;
        // Stored before the lookup, so an unknown bone is not sought again until the next pose.
        _version = _skeleton.Version;
        if (_skeleton.PlaceOf(Bone) is not { } place)
            return;
        Transform.LocalPosition = new Vector3(place.Translation * UnitsPerPixel, Transform.LocalPosition.Z);
        Transform.LocalRotation = new Vector3(0, 0, MathF.Atan2(place.M12, place.M11) * (180 / MathF.PI));
    }
}
