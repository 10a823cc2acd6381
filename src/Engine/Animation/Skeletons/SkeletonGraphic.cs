using Engine.UI;

namespace Engine.Animation;

/// <summary>A figure in a canvas; its feet stand at the rectangle's pivot. All its pictures come from one atlas.</summary>
public sealed class SkeletonGraphic : Graphic, ISkeletonHolder
{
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

    protected override bool IsOutdated => _shownVersion != Skeleton.Version;

    protected override void Fill(Mesh mesh)
    {
        _shownVersion = Skeleton.Version;
        var slot = 0;
        _texture = SkeletonMesher.Fill(mesh, Skeleton, ref slot, Color);
    }

    protected override void OnUpdate() => Skeleton.Advance(GameTime.Delta);
}
