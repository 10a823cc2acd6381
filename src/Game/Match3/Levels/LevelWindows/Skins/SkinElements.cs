using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>An object that is hidden where nothing is set.</summary>
public sealed class ElementActive
{
    public SceneObject Target { get; set; } = null!;

    public List<ComplexityData<bool>> Data { get; set; } = [];
}

/// <summary>A picture that has no material where none is set.</summary>
public sealed class ElementMaterial
{
    public Image Image { get; set; } = null!;

    public List<ComplexityData<Material>> Data { get; set; } = [];
}

/// <summary>A picture that stays as it is where none is set.</summary>
public sealed class ElementSprite
{
    public Image Image { get; set; } = null!;

    public List<ComplexityData<Sprite>> Data { get; set; } = [];
}

/// <summary>A text that keeps its style where none is set.</summary>
public sealed class ElementText
{
    public Text Text { get; set; } = null!;

    public List<ComplexityData<TextStyle>> Data { get; set; } = [];
}
