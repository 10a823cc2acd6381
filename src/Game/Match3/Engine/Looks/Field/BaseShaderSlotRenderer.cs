/*
 * Holds the authored look of a ground border and turns it into lookups by side for the subclass
 * that builds the mesh. Offsets and picture rectangles are authored in shares of a slot or
 * picture, and the two Init methods for the dictionaries scale them by _slotSize into world units.
 * A subclass therefore sets _slotSize first, then fills the dictionaries, and only then builds.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the ground with a border whose pieces come from one picture.</summary>
public abstract class BaseShaderSlotRenderer : ILiveContent, ISlotRenderer
{
    /// <summary>
    /// Used only if _isRewriteMaterial is set; otherwise the renderer keeps the material it has.
    /// </summary>
    [Authored] private Material? _material = null;
    [Authored] private bool _isRewriteMaterial = false;
    [Authored] private SortingLayerAndOrder _sorting = new();

    /// <summary>How far the outline is pulled inwards, in slots.</summary>
    [Authored] private float _offsetLeft = 0;

    [Authored] private float _offsetRight = 0;
    [Authored] private float _offsetTop = 0;
    [Authored] private float _offsetBottom = 0;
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

    /// <summary>How much of the upper and the lower border is seen, in slots: by so much it may be cut.</summary>
    [Authored] private float _visualTopBorderHeight = 0;

    [Authored] private float _visualBottomBorderHeight = 0;
    protected float _slotSize;

    public float VisualTopBorderHeight => _visualTopBorderHeight;

    public float VisualBottomBorderHeight => _visualBottomBorderHeight;

    /// <summary>
    /// World-space shift of the outline for each side, zero on an axis that the side does not face.
    /// </summary>
    protected Dictionary<Side, Vector3> BorderOffsetDict { get; } = [];

    /// <summary>The thickness of each straight border, led into the field as well.</summary>
    protected Dictionary<Side, Vector3> BorderSizeDict { get; } = [];

    /// <summary>
    /// A border picture is drawn at twice its share of the picture, in slots: a width of 0.25 gives
    /// a border half a slot thick. Corner pieces in SlotRenderer use the same factor, so both must
    /// change together.
    /// </summary>
    public float SizeLeft => 2 * _borderLeft.Width;

    public float SizeRight => 2 * _borderRight.Width;

    public float SizeTop => 2 * _borderTop.Height;

    public float SizeBottom => 2 * _borderBottom.Height;

    public abstract void BuildByMap(Dictionary<Int2, Vector3> map);

    public abstract void Rebuild();

    public abstract void Build(List<Int2> slots);

    public abstract void Clear();

    protected Mesh CreateMesh() => new();

    protected void InitMeshFilter(Mesh mesh) => SceneObject.RequireComponent<MeshRenderer>().Mesh = mesh;

    protected void InitMeshRenderer()
    {
        var renderer = SceneObject.RequireComponent<MeshRenderer>();
        if (_isRewriteMaterial)
            renderer.Material = _material;
        renderer.SortingLayer = _sorting.layerID;
        renderer.SortingOrder = _sorting.order;
    }

    /// <summary>Each leads into the field.</summary>
    protected void InitBorderOffsetsDict()
    {
        // Cleared first, so this may run again after the offsets or the slot size change.
        BorderOffsetDict.Clear();
        foreach (var side in SideUtils.All)
        {
            // The sign turns against the outward direction. With a right offset of 0.1, a top
            // offset of 0.2 and slots of size 2, the right side gets (-0.2, 0, 0) and the top
            // right (-0.2, -0.4, 0).
            var outwards = SideUtils.ToInt2(side);
            BorderOffsetDict.Add(side, new Vector3(
                outwards.x < 0 ? _offsetLeft : outwards.x > 0 ? -_offsetRight : 0,
                outwards.y < 0 ? _offsetBottom : outwards.y > 0 ? -_offsetTop : 0,
                0) * _slotSize);
        }
    }

    /// <summary>
    /// Only straight sides have an entry, so a lookup with a slanted one throws. Add also throws on
    /// a key that exists, so this runs once for each instance.
    /// </summary>
    protected void InitBorderSizesDict()
    {
        BorderSizeDict.Add(Side.Left, new Vector3(SizeLeft, 0, 0) * _slotSize);
        BorderSizeDict.Add(Side.Right, new Vector3(-SizeRight, 0, 0) * _slotSize);
        BorderSizeDict.Add(Side.Top, new Vector3(0, -SizeTop, 0) * _slotSize);
        BorderSizeDict.Add(Side.Bottom, new Vector3(0, SizeBottom, 0) * _slotSize);
    }

    protected Rect GetBorderRect(Side side) => side switch
    {
        Side.Right => _borderRight,
        Side.Top => _borderTop,
        Side.Left => _borderLeft,
        Side.Bottom => _borderBottom,
        _ => throw new ArgumentException("The side is not straight"),
    };

    /// <summary>Inner corners are pictured from the other side of their edge.</summary>
    protected Rect GetInnerCornerRect(Side side) => side switch
    {
        Side.TopRight => _innerTopLeft,
        Side.TopLeft => _innerTopRight,
        Side.BottomLeft => _innerBottomRight,
        Side.BottomRight => _innerBottomLeft,
        _ => throw new ArgumentException("The side is straight"),
    };

    /// <summary>
    /// Left and right stay as they are while top and bottom change places: the top right corner
    /// takes the rectangle named bottom right.
    /// </summary>
    protected Rect GetOuterCornerRect(Side side) => side switch
    {
        Side.TopRight => _outerBottomRight,
        Side.TopLeft => _outerBottomLeft,
        Side.BottomLeft => _outerTopLeft,
        Side.BottomRight => _outerTopRight,
        _ => throw new ArgumentException("The side is straight"),
    };

    /// <summary>
    /// For a straight side isOuter has no effect, as only corners come in two kinds.
    /// </summary>
    protected Rect GetBorderRect(Side side, bool isOuter) =>
        SideUtils.IsStraight(side) ? GetBorderRect(side) : isOuter ? GetOuterCornerRect(side) : GetInnerCornerRect(side);
}
