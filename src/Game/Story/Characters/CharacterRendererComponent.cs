using Engine.Animation;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Dresses a person and lets them appear and go.</summary>
public sealed class CharacterRendererComponent : Component
{
    private const float SecondsToFadeOver = 0.25f;

    [Authored] private SkeletonRenderer _figure = null!;

    private FloatTween? _fade;
    private bool _isVisible = true;

    /// <summary>The skin that they wear; empty for the everyday clothes.</summary>
    public string Material => _figure.Skeleton.Skin;

    /// <param name="skin">One that the figure has; empty for the everyday clothes.</param>
    public void SetCharacterMaterial(string skin) => _figure.Skeleton.Skin = skin;

    /// <summary>Fades from wherever it is. A new fade takes the place of the one that runs.</summary>
    public void SetCharacterVisibility(bool isVisible, float seconds)
    {
        _isVisible = isVisible;
        _fade?.Kill();
        _fade = new FloatTween(() => _figure.Color.A, SetAlpha, isVisible ? 1 : 0, seconds) { Target = this };
        _fade.Play();
    }

    /// <summary>Whoever is about to be put elsewhere comes softly there. A picture of them stays behind and fades.</summary>
    public void FadeOver()
    {
        if (!_isVisible)
            return;
        if (IsRunning)
            LeavePicture();
        SetAlpha(0);
        SetCharacterVisibility(true, SecondsToFadeOver);
    }

    private void LeavePicture()
    {
        var picture = new SceneObject("Picture", SceneObject.Parent).AddComponent<SkeletonRenderer>();
        picture.Transform.Position = _figure.Transform.Position;
        picture.Transform.LocalScale = Transform.LocalScale * _figure.Transform.LocalScale;
        picture.Data = _figure.Data;
        picture.SortingLayer = _figure.SortingLayer;
        picture.Color = _figure.Color;
        picture.Skeleton.TakePoseOf(_figure.Skeleton);
        var fade = new FloatTween(() => picture.Color.A, alpha => picture.Color = picture.Color.WithAlpha(alpha), 0, SecondsToFadeOver) { Target = picture };
        fade.Completed += picture.SceneObject.Destroy;
        fade.Play();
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
