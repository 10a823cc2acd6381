using System.Collections;
using System.Runtime.InteropServices;
using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>
/// A band of light that sweeps over the image beside it. The material draws it from what stands packed in the vertices, so that
/// images with different bands still share one material.
/// </summary>
public class ShinyEffectUI : Component, IMeshEffect
{
    [Authored] private float _location = 0;
    [Authored] private float _width = 0.25f;
    [Authored] private float _softness = 1;
    [Authored] private float _brightness = 1;
    [Authored] private float _highlight = 1;
    [Authored] private float _rotation = 0;
    [Authored] private Material _effectMaterial = null!;

    private Graphic? _graphic;
    private Routine? _sweep;

    /// <summary>Where the band is on its way, from 0 to 1.</summary>
    public float Location
    {
        get => _location;
        set => Change(ref _location, Math.Clamp(value, 0, 1));
    }

    public float Width
    {
        get => _width;
        set => Change(ref _width, Math.Clamp(value, 0, 1));
    }

    public float Softness
    {
        get => _softness;
        set => Change(ref _softness, Math.Clamp(value, 0.01f, 1));
    }

    public float Brightness
    {
        get => _brightness;
        set => Change(ref _brightness, Math.Clamp(value, 0, 1));
    }

    public float Highlight
    {
        get => _highlight;
        set => Change(ref _highlight, Math.Clamp(value, 0, 1));
    }

    /// <summary>The direction of the band's way, in degrees.</summary>
    public float Rotation
    {
        get => _rotation;
        set => Change(ref _rotation, value);
    }

    public virtual Material EffectMaterial => _effectMaterial;

    public Graphic Graphic => _graphic ??= SceneObject.RequireComponent<Graphic>();

    public void Play() => Play(1);

    public void Play(float duration) => Play(duration, GameTime.Scaled);

    public void Play(float duration, Clock clock)
    {
        _sweep?.Stop();
        if (IsRunning)
            _sweep = StartRoutine(Sweep(duration, clock));
    }

    public virtual void Apply(Graphic graphic, Mesh mesh)
    {
        var area = graphic.Rect.Rect;
        var (sin, cos) = MathF.SinCos(_rotation * (MathF.PI / 180));
        // The band crosses a long image as it would cross a square one.
        var way = Vector2.Normalize(new Vector2(cos * area.Height / area.Width, sin));
        foreach (ref var vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            var share = (new Vector2(vertex.Position.X, vertex.Position.Y) - area.Min) / area.Size - new Vector2(0.5f);
            var place = Math.Clamp(share.X * way.Y + share.Y * way.X + 0.5f, 0, 1);
            vertex.Extra = new Vector2(
                Pack(place, 6) + 64 * Pack(_softness, 6) + 4096 * Pack(_width, 6) + 262144 * Pack(_brightness, 6),
                Pack(_location, 12) + 4096 * Pack(_highlight, 12));
        }
    }

    protected override void OnEnable()
    {
        Graphic.Material = EffectMaterial;
        _location = 0;
        Graphic.MarkStale();
    }

    protected override void OnDisable()
    {
        if (!Graphic.Exists())
            return;
        Graphic.Material = null;
        Graphic.MarkStale();
    }

    private static int Pack(float share, int bits) => (int)(share * ((1 << bits) - 1));

    private void Change(ref float field, float value)
    {
        if (field == value)
            return;
        field = value;
        if (IsRunning)
            Graphic.MarkStale();
    }

    private IEnumerator Sweep(float duration, Clock clock)
    {
        for (var seconds = 0f; seconds < duration; seconds += clock.Delta)
        {
            Location = seconds / duration;
            yield return null;
        }
    }
}
