using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A picture that has no material where none is set.</summary>
public sealed class ElementMaterial
{
    public Image Image { get; set; } = null!;

    public List<ComplexityData<Material>> Data { get; set; } = [];
}
