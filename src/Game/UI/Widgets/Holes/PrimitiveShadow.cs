using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Draws a line around each hole of the shadow beside it.</summary>
public sealed class PrimitiveShadow : Component, IShadowMeshModifier
{
    [Authored] private LineStyle _lineStyle = LineStyle.Full;
    [Authored] private UVType _uvType = UVType.Full;
    [Authored] private float _lineSize = 10;
    [Authored] private Material? _material = null;

    private LineGraphic? _outlines;

    public void ModifyMaterials(ShadowMesh graphic)
    {
        _outlines ??= SceneObject.AddComponent<LineGraphic>();
        _outlines.Material = _material;
    }

    public void ModifyMesh(ShadowMesh graphic, Mesh mesh) =>
        _outlines!.SetLines([.. (graphic.MeshHoles ?? []).Concat(graphic.FakeMeshHoles ?? [])
            .Select(contour => new LineBuildingData(true, _lineSize, contour, graphic.Color, _lineStyle, _uvType))]);
}
