using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A text that keeps its style where none is set.</summary>
public sealed class ElementText
{
    public Text Text { get; set; } = null!;

    public List<ComplexityData<TextStyle>> Data { get; set; } = [];
}
