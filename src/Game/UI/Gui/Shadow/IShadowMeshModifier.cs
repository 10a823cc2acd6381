namespace Orvat.Framework.Gui.Impl;

/// <summary>A component beside a <see cref="ShadowMesh"/> that adds to its looks, such as lines around the holes.</summary>
public interface IShadowMeshModifier
{
    /// <summary>Before each new mesh.</summary>
    void ModifyMaterials(ShadowMesh graphic);

    /// <summary>After the shadow's own triangles, and before anyone sees them.</summary>
    void ModifyMesh(ShadowMesh graphic, Mesh mesh);
}
