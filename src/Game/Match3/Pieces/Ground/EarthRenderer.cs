namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Draws all earth of the level as one piece, from the two pictures that its material's shader wants.</summary>
public abstract class EarthRenderer : DynamicRendererWithOffset<UskoGroundChip>
{
    /// <summary>The pictures of a cell and of the border. The shader finds both in the renderer's texture.</summary>
    [Authored] private Sprite _earth = null!;

    [Authored] private Sprite _border = null!;

    public override void Initialize()
    {
        base.Initialize();
        var renderer = SceneObject.RequireComponent<MeshRenderer>();
        renderer.Values = new ShaderValues();
        renderer.Values.Set("_Earth", _earth.GetPlace());
        renderer.Values.Set("_Border", _border.GetPlace());
    }

    protected override void OnLateUpdate()
    {
        if (IsStale)
            Rebuild();
    }
}

/// <summary>Its borders lie partly inside the cells.</summary>
public sealed class GroundRendererWithOffsets : EarthRenderer;
