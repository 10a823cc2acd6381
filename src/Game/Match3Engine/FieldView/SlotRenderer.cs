/*
 * Specializes the shader-based ground renderer for drawing one mesh from a list of cells.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the ground as one mesh.</summary>
public class SlotRenderer : BaseShaderSlotRenderer
{
    /// <summary>
    /// Deliberately inert: a map of positions changes nothing here, and cells go through Build.
    /// </summary>
    public override void BuildByMap(Dictionary<Int2, Vector3> map)
    {
    }

    public override void Rebuild() => throw new NotImplementedException();

    public override void Build(List<Int2> slots) => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();
}
