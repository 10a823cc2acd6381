using Engine.Animation;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>The small dark spot under a foot. It goes with the foot and fades when that leaves the ground.</summary>
public sealed class CharacterFootShadow : Component
{
    private const float UnitsPerPixel = 0.01f;

    /// <summary>So many pixels above the ground there is none.</summary>
    private const float Height = 16;

    [Authored] private SkeletonRenderer _figure = null!;
    [Authored] private SpriteRenderer _shadow = null!;

    /// <summary>That of the whole person, which may be hidden.</summary>
    [Authored] private SpriteRenderer _body = null!;
    [Authored] private string _foot = "near-foot";

    private float _rest;

    protected override void OnStart() => _rest = _figure.Skeleton.PlaceOf(_foot)?.Translation.Y ?? 0;

    protected override void OnLateUpdate()
    {
        if (_figure.Skeleton.PlaceOf(_foot) is not { } place)
        {
            _shadow.Color = _shadow.Color.WithAlpha(0);
            return;
        }
        var figure = _figure.Transform;
        Transform.LocalPosition = Transform.LocalPosition with { X = figure.LocalPosition.X + place.Translation.X * UnitsPerPixel * figure.LocalScale.X };
        _shadow.Color = _shadow.Color.WithAlpha(_body.Color.A * Math.Clamp(1 - (place.Translation.Y - _rest) / Height, 0, 1));
    }
}
