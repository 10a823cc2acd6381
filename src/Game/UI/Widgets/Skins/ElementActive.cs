namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>An object that is hidden where nothing is set.</summary>
public sealed class ElementActive
{
    public SceneObject Target { get; set; } = null!;

    public List<ComplexityData<bool>> Data { get; set; } = [];
}
