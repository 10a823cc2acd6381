using Engine.UI;

namespace Engine.Animation;

/// <summary>A figure in a canvas; its feet stand at the rectangle's pivot.</summary>
public sealed class SkeletonGraphic : Graphic, ISkeletonHolder
{
    private readonly List<GraphicLayer> _layers = [];
    private Skeleton? _skeleton;
    private Texture? _texture;
    private int _shownVersion;

    [Authored]
    public SkeletonData? Data { get; set; }

    /// <summary>The animation that loops from the start; empty for the figure at rest.</summary>
    [Authored]
    public string StartAnimation { get; set; } = "";

    /// <summary>What the figure wears from the start.</summary>
    [Authored]
    public string Skin { get; set; } = "";

    public Skeleton Skeleton => _skeleton ??= SkeletonHolder.Create(Data, StartAnimation, this, Skin);

    public override Texture? Texture => _texture;

    internal override IReadOnlyList<GraphicLayer> Layers => _layers;

    protected override bool IsOutdated => _shownVersion != Skeleton.Version;

    protected override void Fill(Mesh mesh)
    {
        _shownVersion = Skeleton.Version;
        var slot = 0;
        _texture = SkeletonMesher.Fill(mesh, Skeleton, ref slot, Color);
        for (var layer = 0; slot < Skeleton.SlotCount || layer < _layers.Count; layer++)
        {
            if (layer == _layers.Count)
                _layers.Add(new GraphicLayer());
            _layers[layer].Mesh.Clear();
            _layers[layer].Texture = SkeletonMesher.Fill(_layers[layer].Mesh, Skeleton, ref slot, Color);
        }
    }

    protected override void OnUpdate() => Skeleton.Advance(GameTime.Delta);
}
