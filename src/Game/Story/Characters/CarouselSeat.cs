using Engine.Animation;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A seat on one of the bones of what goes round. On its way back it is behind the middle, and whoever sits there looks the other way.</summary>
public sealed class CarouselSeat : Component
{
    private const float UnitsPerPixel = 0.01f;

    [Authored] private string _bone = "";

    /// <summary>From the bone, in units.</summary>
    [Authored] private Vector2 _offset = Vector2.Zero;
    [Authored] private float _depth = 0.1f;

    private Skeleton? _skeleton;

    protected override void OnWake() => _skeleton = SceneObject.GetComponentInParents<SkeletonRenderer>()?.Skeleton;

    protected override void OnLateUpdate()
    {
        if (_skeleton?.PlaceOf(_bone) is not { } place)
            return;
        var isBehind = place.M11 < 0;
        Transform.LocalPosition = new Vector3(place.Translation * UnitsPerPixel + _offset, isBehind ? _depth : 0);
        Transform.LocalScale = new Vector3(isBehind ? -1 : 1, 1, 1);
    }
}
