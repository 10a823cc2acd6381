using System.Runtime.InteropServices;

namespace Engine.Animation;

/// <summary>A figure in the world, sorted among the sprites. Switched off, it keeps its last pose.</summary>
public sealed class SkeletonRenderer : Renderer, ISkeletonHolder
{
    private const float UnitsPerPixel = 0.01f;

    private readonly Mesh _mesh = new();
    private Skeleton? _skeleton;

    [Authored]
    public SkeletonData? Data { get; set; }

    /// <summary>The animation that loops from the start; empty for the figure at rest.</summary>
    [Authored]
    public string StartAnimation { get; set; } = "";

    /// <summary>What the figure wears from the start.</summary>
    [Authored]
    public string Skin { get; set; } = "";

    [Authored]
    public Color Color { get; set; } = Color.White;

    public Skeleton Skeleton => _skeleton ??= SkeletonHolder.Create(Data, StartAnimation, this, Skin);

    public override Rect Bounds
    {
        get
        {
            // Figures reach at most as far as they are authored around their feet; a generous square is enough to find them.
            var middle = Transform.Position;
            var reach = 5 * Math.Max(Math.Abs(Transform.WorldScale.X), Math.Abs(Transform.WorldScale.Y));
            return new Rect(middle.X - reach, middle.Y - reach, reach * 2, reach * 2);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (!Bounds.Overlaps(list.View))
            return;
        var world = Matrix4x4.CreateScale(UnitsPerPixel) * Transform.World;
        for (var slot = 0; slot < Skeleton.SlotCount;)
        {
            _mesh.Clear();
            if (SkeletonMesher.Fill(_mesh, Skeleton, ref slot, Color.White) is { } texture)
                list.Add(this, texture, CollectionsMarshal.AsSpan(_mesh.Vertices), CollectionsMarshal.AsSpan(_mesh.Triangles), world, Color, Material);
        }
    }

    protected override void OnUpdate() => Skeleton.Advance(GameTime.Delta);
}
