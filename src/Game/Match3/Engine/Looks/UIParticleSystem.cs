using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// Draws the particles of its object on the interface, where each of their units is a hundred pixels. They always move with their emitter:
/// a canvas before a camera is so small in the world that nobody would see them leave the spot.
/// </summary>
public sealed class UIParticleSystem : Graphic
{
    /// <summary>From the particles' units to those of the interface.</summary>
    private const float PixelsPerUnit = 100;

    [Authored] private bool clearOnEnable = false;
    [Authored] private Sprite? _sprite = null;
    private Sprite? _overrideSprite;
    private Particles? _particles;
    private bool _wasAlive;

    /// <summary>Goes before the authored picture.</summary>
    public Sprite? OverrideSprite
    {
        get => _overrideSprite;
        set
        {
            _overrideSprite = value;
            MarkStale();
        }
    }

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _sprite = value;
            MarkStale();
        }
    }

    public override Texture? Texture => Shown?.Texture;

    private Sprite? Shown => _overrideSprite ?? _sprite ?? _particles?.Sprites.FirstOrDefault();

    protected override void OnWake()
    {
        base.OnWake();
        _particles = GetComponent<Particles>();
        if (_particles is not null)
            _particles.IsLocal = true;
    }

    protected override void OnEnable()
    {
        if (clearOnEnable)
            _particles?.Stop();
    }

    protected override void OnLateUpdate()
    {
        var isAlive = _particles is { Count: > 0 };
        if (isAlive || _wasAlive)
            MarkStale();
        _wasAlive = isAlive;
    }

    protected override void Fill(Mesh mesh)
    {
        if (_particles is null || Shown is not { } sprite)
            return;
        // What falls falls down, also from a star that leans or a present that shakes.
        var turn = -Transform.Rotation.Z;
        foreach (ref readonly var particle in _particles.Living)
        {
            var at = (particle.Position * PixelsPerUnit).Rotate(turn);
            var height = particle.StartSize * (_particles.SizeOverLife?.At(particle.AgeShare) ?? 1) * PixelsPerUnit;
            var reach = new Vector2(height * sprite.Size.X / sprite.Size.Y, height) / 2;
            var color = particle.StartColor * (_particles.ColorOverLife?.At(particle.AgeShare) ?? Color.White) * Color;
            var first = mesh.Vertices.Count;
            mesh.AddQuad(new Engine.Rect(-reach, reach * 2), sprite.TextureRect, color);
            for (var corner = first; corner < mesh.Vertices.Count; corner++)
            {
                var vertex = mesh.Vertices[corner];
                vertex.Position = (vertex.Position.To2D().Rotate(particle.Angle + turn) + at).To3D();
                mesh.Vertices[corner] = vertex;
            }
        }
    }
}
