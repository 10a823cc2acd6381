using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Draws lines over the shadow beside it that follow the corners of the field's cells: those that content names, or the edge of any group of cells.</summary>
public sealed class M3PrimitiveShadow : FrameworkBehaviour<BaseMatch3SceneSubmodule>, IShadowMeshModifier
{
    private readonly List<LineGraphic> _graphics = [];

    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private Slots _slots = null!;

    [Authored] private List<ShadowLine> _lines = [];

    /// <summary>Draws the edges of these cells, counter-clockwise, in the manner of the first line that content has.</summary>
    public void Surround(IReadOnlyCollection<Int2> cells)
    {
        var manner = _lines[0];
        _lines = [.. CellEdges.Find(cells).Select(edge => manner with { Points = edge })];
    }

    public void ModifyMaterials(ShadowMesh graphic)
    {
        while (_graphics.Count < _lines.Count)
            _graphics.Add(SceneObject.AddComponent<LineGraphic>());
        for (var i = 0; i < _graphics.Count; i++)
            if (i < _lines.Count)
                _graphics[i].Material = _lines[i].Material;
            else
                _graphics[i].SetLines([]);
    }

    public void ModifyMesh(ShadowMesh graphic, Mesh mesh)
    {
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            var points = line.Points.Select(point =>
                GetCellVertex((int)point.CellMatrixPosition.X, (int)point.CellMatrixPosition.Y, point.Corner, graphic.Rect)).ToArray();
            _graphics[i].SetLines([new LineBuildingData(true, line.LineSize, points, graphic.Color, line.LineStyle, line.UvType)]);
        }
    }

    public Vector2 GetCellVertex(int x, int y, Corner corner, RectTransform rectangle)
    {
        var position = new Int2(x, y);
        if (!_slots.TryGetSlot(position, out var slot))
        {
            Log.Error($"Slot with position {position} is null");
            return Vector2.Zero;
        }
        var half = _match3SceneSubmodule.M3Settings.SlotSize / 2;
        var offset = corner switch
        {
            Corner.BottomLeft => new Vector3(-half, -half, 0),
            Corner.TopLeft => new Vector3(-half, half, 0),
            Corner.TopRight => new Vector3(half, half, 0),
            Corner.BottomRight => new Vector3(half, -half, 0),
            _ => throw new NotImplementedException($"{corner}"),
        };
        return FigureTools.WorldPointToLocal(rectangle, slot.Transform.Position + offset);
    }
}
