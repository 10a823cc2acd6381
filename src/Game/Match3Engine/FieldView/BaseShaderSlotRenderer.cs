/*
 * Holds the authored look of the ground for renderers that draw it as a mesh and leaves the
 * building itself to subclasses through four abstract methods. The border consists of twelve
 * picture pieces: four outer corners, four inner corners and four straight edges. Subclasses get
 * helpers to create a mesh, attach it and pick the piece for a side, and they share the slot size
 * and two tables by side. The public properties expose the authored values without letting callers
 * change them.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the ground with a border whose pieces come from one picture.</summary>
public abstract class BaseShaderSlotRenderer : ILiveContent, ISlotRenderer
{
    [Authored] private Material? _material = null;
    [Authored] private bool _isRewriteMaterial = false;
    [Authored] private SortingLayerAndOrder _sorting = new();

    /// <summary>How far the outline is pulled inwards, in slots.</summary>
    [Authored] private float _offsetLeft = 0;

    [Authored] private float _offsetRight = 0;
    [Authored] private float _offsetTop = 0;
    [Authored] private float _offsetBottom = 0;
    /// <summary>
    /// Like the other eleven pieces this starts as an empty rectangle with zero width and height,
    /// so the sizes computed from the edges are zero until they are authored.
    /// </summary>
    [Authored] private Rect _outerTopLeft = default;
    [Authored] private Rect _outerTopRight = default;
    [Authored] private Rect _outerBottomLeft = default;
    [Authored] private Rect _outerBottomRight = default;
    [Authored] private Rect _innerTopLeft = default;
    [Authored] private Rect _innerTopRight = default;
    [Authored] private Rect _innerBottomLeft = default;
    [Authored] private Rect _innerBottomRight = default;
    [Authored] private Rect _borderLeft = default;
    [Authored] private Rect _borderRight = default;
    [Authored] private Rect _borderBottom = default;
    [Authored] private Rect _borderTop = default;
    /// <summary>
    /// Kept apart from the height of _borderTop: changing it does not alter SizeTop, which is
    /// computed from the rectangle.
    /// </summary>
    [Authored] private float _visualTopBorderHeight = 0;
    [Authored] private float _visualBottomBorderHeight = 0;
    /// <summary>
    /// Starts at zero and is not set in this class, so a subclass has to give it a value before it
    /// computes with it.
    /// </summary>
    protected float _slotSize;

    public Material? Material => _material;

    public bool IsRewriteMaterial => _isRewriteMaterial;

    public SortingLayerAndOrder Sorting => _sorting;

    public float OffsetLeft => _offsetLeft;

    public float OffsetRight => _offsetRight;

    public float OffsetTop => _offsetTop;

    public float OffsetBottom => _offsetBottom;

    public Rect OuterTopLeft => _outerTopLeft;

    public Rect OuterTopRight => _outerTopRight;

    public Rect OuterBottomLeft => _outerBottomLeft;

    public Rect OuterBottomRight => _outerBottomRight;

    public Rect InnerTopLeft => _innerTopLeft;

    public Rect InnerTopRight => _innerTopRight;

    public Rect InnerBottomLeft => _innerBottomLeft;

    public Rect InnerBottomRight => _innerBottomRight;

    public Rect BorderLeft => _borderLeft;

    public Rect BorderRight => _borderRight;

    public Rect BorderBottom => _borderBottom;

    public Rect BorderTop => _borderTop;

    public float VisualTopBorderHeight => _visualTopBorderHeight;

    public float VisualBottomBorderHeight => _visualBottomBorderHeight;

    /// <summary>
    /// Empty at first. Reading a side that has not been entered throws, so the tables have to be
    /// filled before a border is computed from them.
    /// </summary>
    protected Dictionary<Side, Vector3> BorderOffsetDict { get; } = [];

    protected Dictionary<Side, Vector3> BorderSizeDict { get; } = [];

    /// <summary>
    /// Twice the width of the edge piece: a piece 0.25 wide gives 0.5. The value is computed at
    /// each access and therefore follows the authored rectangle.
    /// </summary>
    public float SizeLeft => 2 * _borderLeft.Width;

    public float SizeRight => 2 * _borderRight.Width;

    /// <summary>
    /// Top and bottom use the height of their piece, where left and right use the width, because
    /// these edges run across.
    /// </summary>
    public float SizeTop => 2 * _borderTop.Height;

    public float SizeBottom => 2 * _borderBottom.Height;

    public abstract void BuildByMap(Dictionary<Int2, Vector3> map);

    public abstract void Rebuild();

    public abstract void Build(List<Int2> slots);

    public abstract void Clear();

    /// <summary>
    /// Returns a new, empty mesh at each call and does not attach it; that takes a call of
    /// InitMeshFilter.
    /// </summary>
    protected Mesh CreateMesh() => new();

    /// <summary>
    /// Sets the mesh on the MeshRenderer of this object in spite of the method's name. A later call
    /// puts its mesh in place of the former one.
    /// </summary>
    protected void InitMeshFilter(Mesh mesh) => SceneObject.RequireComponent<MeshRenderer>().Mesh = mesh;

    protected void InitMeshRenderer() => throw new NotImplementedException();

    protected void InitBorderOffsetsDict() => throw new NotImplementedException();

    protected void InitBorderSizesDict() => throw new NotImplementedException();

    protected Rect GetBorderRect(Side side) => throw new NotImplementedException();

    protected Rect GetInnerCornerRect(Side side) => throw new NotImplementedException();

    protected Rect GetOuterCornerRect(Side side) => throw new NotImplementedException();

    protected Rect GetBorderRect(Side side, bool isOuter) => throw new NotImplementedException();
}
