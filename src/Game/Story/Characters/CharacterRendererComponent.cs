using Engine.Animation;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Dresses a person and lets them appear and go.</summary>
public sealed class CharacterRendererComponent : Component
{
    [Authored] private SkeletonRenderer _figure = null!;

    private FloatTween? _fade;

    /// <summary>The skin that they wear; empty for the everyday clothes.</summary>
    public string Material => _figure.Skeleton.Skin;

    /// <param name="skin">One that the figure has; empty for the everyday clothes.</param>
    public void SetCharacterMaterial(string skin) => _figure.Skeleton.Skin = skin;

    /// <summary>Fades from wherever it is. A new fade takes the place of the one that runs.</summary>
    public void SetCharacterVisibility(bool isVisible, float seconds)
    {
        _fade?.Kill();
        _fade = new FloatTween(() => _figure.Color.A, SetAlpha, isVisible ? 1 : 0, seconds) { Target = this };
        _fade.Play();
    }

    private void SetAlpha(float alpha)
    {
        _figure.Color = _figure.Color.WithAlpha(alpha);
        foreach (var carried in _figure.SceneObject.GetComponentsInChildren<SpriteRenderer>())
            carried.Color = carried.Color.WithAlpha(alpha);
        // Water and steam can't be faint. They dwindle.
        foreach (var effect in _figure.SceneObject.GetComponentsInChildren<Particles>())
            effect.Transform.LocalScale = new Vector3(alpha);
    }
}
