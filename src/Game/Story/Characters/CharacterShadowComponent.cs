using Engine.Animation;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>The shadow at somebody's feet. It is as faint as they are, and the higher they jump, the smaller and paler it gets.</summary>
public sealed class CharacterShadowComponent : Component
{
    private const float UnitsPerPixel = 0.01f;

    /// <summary>A step lifts the hip as well, by less than so many pixels.</summary>
    private const float Step = 3;

    /// <summary>How much smaller it is one unit above the ground.</summary>
    private const float ShrinkPerUnit = 5;

    [Authored] private SkeletonRenderer _figure = null!;
    [Authored] private SpriteRenderer _shadow = null!;
    [Authored] private string _hip = "hip";

    private Vector3 _size;
    private float _rest;
    private float _share = 1;
    private FloatTween? _fade;

    /// <summary>Lets it come or go. Whoever is in the water or in the air has none.</summary>
    public void SetVisibility(bool isVisible, float seconds)
    {
        _fade?.Kill();
        _fade = new FloatTween(() => _share, share => _share = share, isVisible ? 1 : 0, seconds) { Target = this };
        _fade.Play();
    }

    protected override void OnStart()
    {
        _size = _shadow.Transform.LocalScale;
        _rest = _figure.Skeleton.Data.Bones.Find(bone => bone.Name == _hip)?.At.Y ?? 0;
    }

    protected override void OnLateUpdate()
    {
        var small = 1 / (1 + ShrinkPerUnit * FindHeight());
        _shadow.Transform.LocalScale = _size * small;
        _shadow.Color = _shadow.Color.WithAlpha(_figure.Color.A * _share * small);
    }

    private float FindHeight()
    {
        var figure = _figure.Transform;
        var jump = _figure.Skeleton.PlaceOf(_hip) is { } place ? Math.Max(0, place.Translation.Y - _rest - Step) : 0;
        return Math.Max(0, figure.LocalPosition.Y) + jump * UnitsPerPixel * figure.LocalScale.Y;
    }
}
