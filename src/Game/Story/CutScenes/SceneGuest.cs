using Engine.Animation;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Lets something that is only there for a cut scene come softly, and go as softly when the scene is over.</summary>
public sealed class SceneGuest : Component
{
    private const float Seconds = 0.3f;

    /// <summary>As long as those live that still fly.</summary>
    private const float SecondsOfSparks = 1;

    private readonly List<Action<float>> _parts = [];
    private float _strength;
    private Tween? _fade;

    public void Leave()
    {
        foreach (var effect in SceneObject.GetComponentsInChildren<Particles>())
            effect.StopEmission();
        FadeTo(0);
        GameTimer.After(SecondsOfSparks, SceneObject.Destroy, owner: this);
    }

    protected override void OnWake()
    {
        foreach (var sprite in SceneObject.GetComponentsInChildren<SpriteRenderer>())
            AddPart(sprite.Color, color => sprite.Color = color);
        foreach (var figure in SceneObject.GetComponentsInChildren<SkeletonRenderer>())
            AddPart(figure.Color, color => figure.Color = color);
        foreach (var trail in SceneObject.GetComponentsInChildren<Trail>())
        {
            AddPart(trail.StartColor, color => trail.StartColor = color);
            AddPart(trail.EndColor, color => trail.EndColor = color);
        }
        Show(0);
        FadeTo(1);
    }

    private void AddPart(Color color, Action<Color> paint) => _parts.Add(strength => paint(color.WithAlpha(color.A * strength)));

    private void FadeTo(float strength)
    {
        _fade?.Kill();
        _fade = new FloatTween(() => _strength, Show, strength, Seconds) { Target = this }.Play();
    }

    private void Show(float strength)
    {
        _strength = strength;
        foreach (var part in _parts)
            part(strength);
    }
}
