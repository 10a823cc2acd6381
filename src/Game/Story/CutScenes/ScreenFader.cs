using Engine.Animation;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Takes the picture of the scene away and gives it back. Talks and buttons stay in sight.</summary>
public sealed class ScreenFader : Component
{
    private Tween? _change;

    [Authored] private SpriteRenderer _shade = null!;

    public void Fade(bool isDark, float seconds)
    {
        _change?.Kill();
        _shade.SceneObject.SetActive(true);
        _change = new ColorTween(() => _shade.Color, color => _shade.Color = color, _shade.Color.WithAlpha(isDark ? 1 : 0), seconds) { Target = _shade };
        _change.Completed += () => _shade.SceneObject.SetActive(isDark);
        _change.Play();
    }
}
