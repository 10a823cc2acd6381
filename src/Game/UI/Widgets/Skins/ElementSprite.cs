using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A picture that stays as it is where none is set.</summary>
public sealed class ElementSprite
{
    public Image Image { get; set; } = null!;

    public List<ComplexityData<Sprite>> Data { get; set; } = [];
}
