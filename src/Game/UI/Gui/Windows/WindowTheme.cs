namespace Orvat.Framework.Gui;

/// <summary>The face of an occasion, by which players know its windows from afar.</summary>
public sealed class WindowTheme : DataAsset
{
    public Color Frame { get; set; } = Color.White;

    public Color Ribbon { get; set; } = Color.White;

    public Color Paper { get; set; } = Color.White;

    /// <summary>Lies on both lower corners, turned over on the right.</summary>
    public Sprite? Ornament { get; set; }

    /// <summary>What is to be seen above the title.</summary>
    public SceneObject? Scene { get; set; }
}
